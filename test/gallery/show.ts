import type { Component } from 'vue'

/** A name longer than any row. */
export const long = '华东区瑞禾工程塑料科技发展（集团）有限公司青岛分公司'

export type Props = Record<string, unknown>

export interface Look {
  slots?: Record<string, (scope: any) => unknown>
  /** What a person can set off here: a change of the props, or a call of one of the component's methods. */
  steps?: Record<string, (props: Props, component: any) => void>
  /** What the server says when the component asks at its start. */
  answer?: unknown
  /** Where the component stands: on a white card, with air around it or not, between the page's margins, or in a place that it fills. */
  on?: 'card' | 'rows' | 'page' | 'place'
}

/** A component in one of its states. */
export interface Show extends Look {
  title: string
  of: Component
  props: Props
}

/** A component in each of the states named, by the props that make them. */
export const inStates = (of: Component, name: string, states: Record<string, Props>, look: Look = {}): Show[] =>
  Object.entries(states).map(([state, props]) => ({ title: state ? `${name}：${state}` : name, of, props, ...look }))
