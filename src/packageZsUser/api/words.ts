/** Shown when the test reports of an offer belong to a third party: the member can't change them. */
export const thirdParty = '该数据来源于第三方同步，暂不支持修改。'
