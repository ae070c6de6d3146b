import type { Component } from 'vue'

export type Props = Record<string, unknown>

export interface Look {
  slots?: Record<string, (scope: any) => unknown>
  /** What a person can set off here: a change of the props, or a call of one of the component's methods. */
  steps?: Record<string, (props: Props, component: any) => void>
  /** Where the component stands: on a white card, or in a place that it fills. */
  on?: 'card' | 'place'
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
