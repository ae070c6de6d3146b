import { keepOnPhone } from '@/core/keepOnPhone'
import { log } from '@/platform/log'

type Id = number | string

/** A grade in the lists of the property database. */
export interface GradeSummary {
  groupId: Id
  tradeName?: string
  brand?: string
  modelName?: string
  manufacturerName?: string
  grade?: string
  materialBehavior?: string
  applicationArea?: string
  /** How many suppliers quote it. */
  supplyQuantity?: number
}

type Action = 'add' | 'remove' | 'clear'
type Listener = (action: Action, id: Id | undefined, count: number) => void
interface Change { success: boolean, message: string }

const KEY = 'bdList'
export const mostCompared = 2

/** An id from a page's query is a text, one from a list's row a number. */
const isSame = (one: Id, other: Id) => String(one) === String(other)

/** The grades that are marked for a comparison. All pages share the marks, and the phone keeps them. */
class CompareManager {
  compareIds: Id[] = []
  /** The records of the marked grades. They may lack some: the phone keeps only the ids. */
  compareList: GradeSummary[] = []
  listeners: Listener[] = []
  /** True when the phone has stored the marks. */
  private isKept = false
  /** The ids to compare, when the phone has no space to store them. */
  private unkept?: Id[]

  constructor() {
    this.init()
  }

  private init() {
    try {
      const kept = uni.getStorageSync(KEY)
      this.isKept = Array.isArray(kept)
      if (this.isKept) this.compareIds = kept
    }
    catch (error) {
      log('加载比对列表失败:', error)
    }
  }

  /** Drops the marks after a logout, which has cleared the phone's store: they belong to the former member. */
  private forgetFormerMember() {
    try {
      if (!this.isKept || Array.isArray(uni.getStorageSync(KEY))) return
      Object.assign(this, { compareIds: [], compareList: [], isKept: false })
    }
    catch { /* If the store can't be read, there may have been no logout. */ }
  }

  addMaterial(material?: GradeSummary | null): Change {
    if (!material?.groupId) return { success: false, message: '材料信息不完整' }
    if (this.isInCompareList(material.groupId)) return { success: false, message: '该材料已在比对列表中' }
    if (this.getCount() >= mostCompared) return { success: false, message: `一次最多可比对${mostCompared}个材料` }
    this.change([...this.compareIds, material.groupId], [...this.compareList, material], 'add', material.groupId)
    return { success: true, message: '已加入比对列表' }
  }

  removeMaterial(id: Id): Change {
    if (!this.isInCompareList(id)) return { success: false, message: '材料不在比对列表中' }
    this.change(this.compareIds.filter(one => !isSame(one, id)), this.compareList.filter(({ groupId }) => !isSame(groupId, id)), 'remove', id)
    return { success: true, message: '已移除比对列表' }
  }

  toggleMaterial(material?: GradeSummary | null): Change & { action?: Action } {
    if (!material?.groupId) return this.addMaterial(material)
    if (this.isInCompareList(material.groupId)) return { ...this.removeMaterial(material.groupId), action: 'remove' }
    return { ...this.addMaterial(material), action: 'add' }
  }

  clear() {
    this.change([], [], 'clear')
  }

  isInCompareList(id: Id) {
    return this.getCompareIds().some(one => isSame(one, id))
  }

  getCompareList() {
    this.forgetFormerMember()
    return this.compareList
  }

  getCompareIds() {
    this.forgetFormerMember()
    return [...this.compareIds]
  }

  getCount() {
    return this.getCompareIds().length
  }

  /** Takes the records of the marked grades from the rows that a page has loaded. */
  syncFromMaterials(materials: GradeSummary[]) {
    if (!Array.isArray(materials)) return
    const ids = this.getCompareIds()
    this.compareList = materials.filter(({ groupId }) => ids.some(id => isSame(id, groupId)))
  }

  validateForCompare() {
    const valid = this.getCount() >= mostCompared
    return { valid, message: valid ? '' : '请选择两个材料进行比对！' }
  }

  /** The grades to compare: the marked ones, or those of a shared comparison that was opened since. */
  getCompared(): Id[] {
    const kept = this.unkept ?? uni.getStorageSync(KEY)
    return Array.isArray(kept) ? kept : []
  }

  /** Sets the grades of a shared comparison as those to compare. The marks stay, but no longer on the phone. */
  compareShared(ids: Id[]) {
    this.forgetFormerMember()
    this.keep(ids)
  }

  addListener(listener: Listener) {
    if (typeof listener === 'function' && !this.listeners.includes(listener)) this.listeners.push(listener)
  }

  removeListener(listener: Listener) {
    this.listeners = this.listeners.filter(one => one !== listener)
  }

  private change(ids: Id[], list: GradeSummary[], action: Action, id?: Id) {
    this.compareIds = ids
    this.compareList = list
    this.saveToStorage()
    this.notifyListeners(action, id)
  }

  saveToStorage() {
    this.isKept = this.keep(this.compareIds)
  }

  private keep(ids: Id[]) {
    const isKept = keepOnPhone(KEY, ids)
    this.unkept = isKept ? undefined : ids
    return isKept
  }

  private notifyListeners(action: Action, id?: Id) {
    for (const listener of [...this.listeners]) {
      try {
        listener(action, id, this.getCount())
      }
      catch (error) {
        log('监听器执行出错:', error)
      }
    }
  }
}

export const compareManager = new CompareManager()
