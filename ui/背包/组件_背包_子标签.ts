import { component, text } from '#design';
import { inset } from '../公用0组件/cell';
import { tabButton, tabPages } from './tab-button';

/** A subtab above the goods. */
export default component({ width: 109, height: 54, pages: tabPages }, [
  tabButton({ off: inset(0), on: inset(0) }, -6),
  text.tabOff('lb_type', '道具', {
    left: 6,
    right: 6,
    centre: 'y',
    align: 'centre',
    size: 22,
    untouchable: true,
    when: { 选中: { 是: { style: 'tabOn' } } },
  }),
]);
