import { type Named, tradeNames } from './materials'

const numbered = (first: number, names: string) => names.split(' ').map((name, at): Named => ({ id: first + at, name }))

/** The words by which the trade sorts and describes its goods. */
export const gradeKinds = numbered(1, '通用级 注塑级 挤出级 吹塑级 薄膜级 纤维级 阻燃级 增强级 食品级 医用级 耐候级 电镀级')
export const processingMethods = numbered(1, '注塑成型 挤出成型 吹塑成型 吸塑成型 压延成型 流延成型 发泡成型 3D打印')
export const approvals = numbered(1, 'UL FDA RoHS REACH 食品接触 医用 饮用水 汽车行业')
export const materialFeatures = numbered(401, '高流动 高抗冲 高刚性 高光泽 耐热 耐寒 耐候 耐磨 耐化学 耐水解 阻燃V0 无卤阻燃 抗静电 导电 导热 抗紫外线 低翘曲 低气味 低VOC 易脱模 尺寸稳定 食品接触 透明 哑光 免喷涂 抗菌 激光焊接 玻纤增强 矿物填充 可电镀')
export const applications = numbered(501, '汽车内饰 汽车外饰 发动机周边 家电外壳 电子电器 连接器 电线电缆 电动工具 照明灯具 医疗器械 食品包装 薄膜 管材 板材 瓶盖 日用品 玩具 文具 箱包 鞋材 运动器材 办公设备 5G通讯 充电桩 光伏 储能电池 无人机 3D打印')
export const colours = numbered(601, '黑色 白色 本色 透明 灰色 红色 橙色 黄色 绿色 蓝色 紫色 棕色 金色 银色 珠光 荧光')
export const additiveClasses = numbered(701, '抗氧剂 光稳定剂 热稳定剂 阻燃剂 增塑剂 增韧剂 相容剂 润滑剂 成核剂 抗静电剂 发泡剂 扩链剂 偶联剂 脱模剂 钛白粉 碳酸钙 滑石粉 玻璃纤维')

const additiveMakers = numbered(751, '禾田助剂 岚青化工 东屿新材料 瑞岭精细化工 海棠助剂 北溪高分子')
export const additiveProducersOf = (classId: number) => additiveMakers.filter((_, at) => (at + classId) % 2 === 0)
export function additiveModelsOf(classId: number): Named[] {
  const mark = 'HLDRBQ'[classId % 6]
  return [10, 15, 68, 76, 168, 210].map((number, at) => ({ id: classId * 100 + at, name: `${mark}T-${number + classId % 7}` }))
}

export const masterbatchMakers = numbered(801, '彩禾色母 岚彩新材料 青屿色母粒 瑞色塑料 虹溪着色')
export function masterbatchModelsOf(makerId: number): Named[] {
  return ['黑母 2014', '黑母 2772', '白母 6070', '白母 8000', '蓝母 5310', '功能母粒 F12'].map((name, at) => ({ id: makerId * 100 + at, name }))
}
export const masterbatchPlastics = tradeNames.filter(({ name }) => /^(PP|L?LDPE|HDPE|ABS|PC|PA6|GPPS|HIPS|PET|PBT|PVC|EVA)$/.test(name))

/** Makes classes with entries from lines like "class: entry entry". */
const tree = (first: number, classes: string[]) => classes.map((line, at) => {
  const [name = '', entries = ''] = line.split(': ')
  const id = first + at
  return { id, name, children: entries ? numbered(id * 100, entries) : [] }
})
export const namesOf = (rows: Named[]): Named[] => rows.map(({ id, name }) => ({ id, name }))

export const companyTypes = tree(11, [
  '生产企业: 石化企业 改性厂 再生造粒厂 助剂厂 色母粒厂',
  '贸易企业: 原料贸易商 代理商 进出口公司',
  '终端工厂: 注塑厂 吹膜厂 挤出厂 吸塑厂 模具厂',
  '服务机构: 检测机构 物流仓储 行业协会',
  '其他',
])
export const certificationClasses = tree(21, [
  '体系认证: ISO9001 ISO14001 IATF16949 ISO13485 ISO45001',
  '产品认证: UL黄卡 RoHS REACH FDA GRS',
  '经营资质: 营业执照 代理授权书 危险化学品经营许可证',
  '荣誉证书: 高新技术企业 专精特新企业 发明专利',
])

const standards: Record<string, string> = {
  'ISO 1183': '密度', 'ISO 1133': '熔体流动速率', 'ISO 62': '吸水率', 'ISO 294-4': '成型收缩率', 'ISO 3451': '灰分', 'ISO 527': '拉伸性能', 'ISO 178': '弯曲性能',
  'ISO 180': '悬臂梁冲击', 'ISO 179': '简支梁冲击', 'ISO 2039': '硬度', 'ISO 75': '热变形温度', 'ISO 306': '维卡软化温度', 'ISO 11357': '差示扫描量热', 'ISO 11359': '线膨胀系数',
  'ISO 4589': '极限氧指数', 'ISO 13468': '透光率', 'ISO 14782': '雾度', 'ASTM D792': '密度', 'ASTM D1238': '熔体流动速率', 'ASTM D570': '吸水率', 'ASTM D955': '成型收缩率',
  'ASTM D638': '拉伸性能', 'ASTM D790': '弯曲性能', 'ASTM D256': '悬臂梁冲击', 'ASTM D785': '洛氏硬度', 'ASTM D648': '热变形温度', 'ASTM D1525': '维卡软化温度', 'ASTM D3418': '熔点',
  'ASTM D257': '电阻率', 'ASTM D149': '介电强度', 'ASTM D150': '介电常数', 'ASTM D1003': '透光率和雾度', 'ASTM D2863': '极限氧指数', 'IEC 60112': '相比漏电起痕指数',
  'IEC 60695-2-12': '灼热丝可燃性', 'IEC 60243': '介电强度', 'IEC 60695-2-13': '灼热丝起燃', 'UL 94': '阻燃等级', 'UL 746A': '电气性能等级', 'GB/T 1033': '密度', 'GB/T 3682': '熔体流动速率', 'GB/T 1040': '拉伸性能', 'GB/T 9341': '弯曲性能',
  'GB/T 1843': '悬臂梁冲击', 'GB/T 1634': '热变形温度', 'GB/T 1633': '维卡软化温度', 'GB/T 2408': '燃烧性能', 'GB/T 2410': '透光率和雾度',
}
export const testMethods = Object.entries(standards).map(([name, desc], at) => ({ id: 901 + at, name, desc }))
export const testUnits = numbered(1001, '% MPa GPa kJ/m² J/m g/cm³ g/10min cm³/10min °C mm kV/mm Ω Ω·cm V W/(m·K) 1/°C μm s min 级')
