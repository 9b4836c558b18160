/*
 * Draws a chip with an item's icon and, right-aligned, an amount such as 12/20.
 */
import { component, icon, text } from '#design';

export default component({ width: 190, height: 40, skin: 'chip' }, [
  icon('icon', '道具_铜钱', { size: 38, left: 2, centre: 'y' }),
  text.value('lb_num', '12/20', {
    left: 44,
    right: 16,
    centre: 'y',
    height: 36,
    align: 'right',
  }),
]);
