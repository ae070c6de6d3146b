/** Stands below every table of the property database. */
export const disclaimer = '免责声明：此数据表中的信息由岚禾通网从该材料的生产商或第三方处获得。岚禾通网尽最大努力确保此数据的准确性。 但是岚禾通网对这些数据值不承担任何责任，并强烈建议在最终选择材料前，就数据值与材料供应商进行验证。'
