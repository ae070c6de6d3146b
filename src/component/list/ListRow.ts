import type { FunctionalComponent, VNodeChild } from 'vue'

interface Row { row: any, at: number, draw?: (scope: { row: any, at: number }) => VNodeChild }

/** A row as a slot draws it. Being a component, it is drawn anew only when something that it shows has changed. */
const ListRow: FunctionalComponent<Row> = ({ row, at, draw }) => draw?.({ row, at })
ListRow.props = ['row', 'at', 'draw']
export default ListRow
