/** What the form holds of an application. */
export interface Filled {
  pm_name: string
  zz_name: string
  modelName: string
  grade: string
  modelPic: string[]
  frontPic: string[]
}

export const modelFault = (name: string) => name.trim().length < 2 ? '型号名称需至少2个字符' : ''

/** What is wrong, for the line under each field; empty where all is well. */
export const applicationFaults = (filled: Filled) => ({
  nameError: filled.pm_name ? '' : '请选择品名',
  manufacturerError: filled.zz_name ? '' : '请选择制造商',
  modelError: modelFault(filled.modelName),
  gradeError: filled.grade ? '' : '请选择等级',
  modelPicError: filled.modelPic.length ? '' : '请上传带型号的包装图片',
  frontPicError: filled.frontPic.length ? '' : '请上传正面包装图片',
})
