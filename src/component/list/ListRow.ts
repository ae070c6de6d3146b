import type { FunctionalComponent, VNodeChild } from 'vue'

interface Row { row: any, at: number, draw?: (scope: { row: any, at: number }) => VNodeChild }

/** Draws one row by a slot. Since it is a component, it is drawn again only when something that it shows has changed. */
const ListRow: FunctionalComponent<Row> = ({ row, at, draw }) => draw?.({ row, at })
ListRow.props = ['row', 'at', 'draw']
export default ListRow
