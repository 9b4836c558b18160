import type { Row } from '../fill';

/** Example data for a goods cell of this name. */
export const goods = (cell: string, icon: string, quality: string, count = ''): Row => ({
  [`${cell}.com_item.icon`]: icon,
  [`@${cell}.com_item.品质`]: quality,
  ...(count && { [`${cell}.com_item.lb_num`]: count, [`@${cell}.com_item.数量显示`]: '是' }),
});
