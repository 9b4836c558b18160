import { page, part, tab } from '#design';

const tabs = {
  推荐阵容: 'btn_team',
  武将变强: 'btn_hero_stronger',
  获取资源: 'btn_get_res',
  常见问题: 'btn_question',
};

/** How to grow stronger. */
export default page(
  '我要变强',
  {
    pages: { 选项: Object.keys(tabs) },
    tabs: Object.entries(tabs).map(([title, name]) => tab(name, title, { grow: 1, picks: ['选项', title] })),
  },
  [part('tabPage', { grow: 1 }, [])],
);
