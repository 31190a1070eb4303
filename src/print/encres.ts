/**
 * The greys of every printed document. A plan is photocopied before it is read, and the copy loses
 * what is paler than these: the francs, the page numbers, the lines of a table.
 */
export const GRIS = '#3D3732';
export const FILET = '#B3A89D';
export const FILET_FORT = '#8C8177';
