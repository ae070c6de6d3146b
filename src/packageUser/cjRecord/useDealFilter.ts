import { computed, reactive } from 'vue'
import type { Column } from '@/component/list/ColumnPicker.vue'
import type { DropDown } from '@/component/list/DropDownBar.vue'
import type { Option } from '@/component/list/OptionList.vue'
import { namedOf } from '@/utils/records'
import { silent, useLoad } from '@/utils/useLoad'
import { allDeals, getManufacturers, getModels, getPlaces, getTradeNames } from '../api/deals'

type Id = string | number
interface Named { id: Id, name: string }

const levels = ['tradeNameId', 'manufacturerId', 'modelId'] as const
const titles = ['品名', '制造商', '型号']
const states = ['待审核', '已通过', '未通过'].map((label, at) => ({ label, value: String(at) }))

const optionsOf = (all: string, names?: Named[] | null): Option<Id>[] => [{ label: all, value: '' }, ...namedOf<Named>(names).map(({ id, name }) => ({ label: name, value: id }))]

/** The filters of the list of deals: a grade, chosen level by level, a place and a state. */
export function useDealFilter(changed: () => unknown) {
  const filter = reactive(allDeals())
  /** The names of what was picked: of each level of the grade, of the place and of the state. */
  const picked = reactive<Record<string, string>>({})

  const lists = [
    useLoad(getTradeNames, silent),
    useLoad(async () => filter.tradeNameId ? getManufacturers(filter.tradeNameId) : [], silent),
    useLoad(async () => filter.manufacturerId ? getModels(filter.tradeNameId, filter.manufacturerId) : [], silent),
  ]
  const places = useLoad(() => getPlaces(filter), silent)

  const columns = computed(() => levels.map((level, at): Column<Id> => ({ title: titles[at], options: optionsOf('不限', lists[at]!.data), chosen: filter[level] })))
  const menus = computed((): DropDown<string, Id>[] => [
    { key: 'grade', label: '牌号', chosenLabel: levels.map(level => picked[level]).filter(Boolean).at(-1), options: [] },
    { key: 'cityId', label: '交货地', chosenLabel: picked.cityId, options: optionsOf('全部', places.data), chosen: filter.cityId },
    { key: 'status', label: '状态', chosenLabel: picked.status, options: [{ label: '全部', value: '' }, ...states], chosen: filter.status },
  ])

  function set(field: keyof typeof filter, value: Id, label: string) {
    filter[field] = value
    picked[field] = value === '' ? '' : label
  }

  function pick(field: string, value: Id, label: string) {
    set(field as keyof typeof filter, value, label)
    changed()
  }

  /** Picks an option of a level. What was picked on the levels below it is dropped. */
  function pickLevel(column: number, { value, label }: Option<Id>) {
    set(levels[column]!, value, label)
    levels.slice(column + 1).forEach(level => set(level, '', ''))
    lists.slice(column + 1).forEach((list) => {
      list.data = undefined
      list.load()
    })
    changed()
  }

  return reactive({ filter, columns, menus, pick, pickLevel, loadNames: lists[0]!.load, loadPlaces: places.load })
}
