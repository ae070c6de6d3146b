import { describe, expect, it } from 'vitest'
import { tapFault, toggled } from './labelChoice'

const six = ['高流动', '耐热', '耐寒', '耐磨', '阻燃V0', '透明']

describe('a tap on a label', () => {
  it.each([
    [[], '无载体', ''],
    [['PP'], '无载体', '请先取消其他选项'],
    [['无载体', 'PP'], '无载体', '请先取消其他选项'],
    [['无载体'], '无载体', ''],
    [['无载体'], 'PP', '已选无载体'],
    [six, '抗菌', '最多只能选择6个'],
    [six, '透明', ''],
    [six.slice(1), '抗菌', ''],
  ])('%j, then %s: "%s"', (chosen, name, fault) => expect(tapFault(chosen, name)).toBe(fault))

  it('keeps the order of choosing', () => {
    const chosen = ['PP', 'ABS', 'PC', 'PP'].reduce(toggled, [] as string[])
    expect(chosen).toEqual(['ABS', 'PC'])
  })
})
