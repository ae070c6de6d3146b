import type { Check, Section } from '@/component/form/fields'

export const blank = () => ({
  name: '',
  com: '',
  job: '',
  phone: '',
  code: '',
  /** These five are the broadcast's id, subject, start, end and room. */
  liveid: '',
  title: '',
  time: '',
  time2: '',
  room: '',
  verify_from: 0,
  back_token: '',
})
export type Viewer = ReturnType<typeof blank>

export const sections: Section<Viewer>[] = [{
  fields: [
    { of: 'text', key: 'name', label: '姓名：', star: true, hint: '请输入姓名' },
    { of: 'text', key: 'com', label: '公司：', star: true, hint: '请输入公司名称' },
    { of: 'text', key: 'job', label: '职位：', hint: '请输入职位名称,例如：市场部经理' },
    { of: 'text', key: 'phone', label: '联系：', star: true, type: 'phone', hint: '请输入联系方式' },
  ],
}]

export const checks = ({ name, com, phone }: Viewer): Check<Viewer>[] => [
  [!name.trim(), '请输入姓名！', 'name'],
  [!com.trim(), '请输入公司名称！', 'com'],
  [!phone, '请输入联系方式！', 'phone'],
]
