/*
 * Builds the main screen from one table of tabs, with an empty `tabPage` part for the content.
 */
import { button, page, part, tab } from '#design';
import { resourceChip } from './resource-chip';

/**
 * Key order sets both the page order and the button order. Each title also serves as the page name
 * its button picks.
 */
const tabs = { 武将: 'btn_hero', 图鉴: 'btn_book', 祭神: 'btn_saintLevel', 天书: 'btn_skyBook' };

/** Main screen of the heroes. The selected tab's page fills `tabPage`. */
export default page(
  '武将',
  {
    pages: { 标签: Object.keys(tabs) },
    before: [button.second('btn_bz', '布阵', { width: 112, height: 56 })],
    beside: [resourceChip('com_exp', '道具_武将经验')],
    tabs: Object.entries(tabs).map(([title, name]) =>
      tab(name, title, { grow: 1, picks: ['标签', title], badge: true, locks: true }),
    ),
  },
  [part('tabPage', { grow: 1 }, [])],
);
