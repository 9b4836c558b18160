/*
 * An item of the game: light at the back, then its icon, and its name at the bottom.
 */
import { component, icon, loader, text } from '#design';

export default component({ width: 180, height: 170 }, [
  loader('light', { left: 0, top: 0, width: 180, height: 160 }),
  icon('icon', '穿云箭矢.png', { size: 92, left: 44, top: 30 }),
  text.name('title', '穿云箭矢', { centre: 'x', bottom: 0, size: 24 }),
]);
