import { component, icon, text } from '#design';
import { tabButton, tabPages } from './tab-button';

/** A tab in the footer of the bag. */
export default component({ width: 70, height: 104, pages: tabPages }, [
  tabButton({ off: { top: 14, height: 74 }, on: { left: -3, right: -3, top: -8, height: 96 } }, 4),
  icon('loader_icon', '图标_道具', {
    size: 42,
    centre: 'x',
    top: 18,
    untouchable: true,
    when: { 选中: { 是: { y: 10 } } },
  }),
  text.strongOnTeal('lb_type', '道具', {
    left: 0,
    right: 0,
    top: 54,
    height: 32,
    align: 'centre',
    size: 22,
    untouchable: true,
    when: { 选中: { 是: { style: 'primary', y: 48 } } },
  }),
]);
