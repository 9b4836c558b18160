/*
 * Lays out a page with a banner, four tabs and an empty tabPage part that takes the remaining
 * height. Tapping a tab picks the 选项 page of the same title.
 */
import { page, part, picture, shape, tab, text } from '#design';

/**
 * Each key is both a tab's title and its page name, and the value is the button's name. The order
 * here sets the order of tabs and pages alike.
 */
const tabs = {
  推荐阵容: 'btn_team',
  武将变强: 'btn_hero_stronger',
  获取资源: 'btn_get_res',
  常见问题: 'btn_question',
};

/** Screen with tips on how to get stronger. */
export default page(
  '我要变强',
  {
    pages: { 选项: Object.keys(tabs) },
    tabs: Object.entries(tabs).map(([title, name]) => tab(name, title, { grow: 1, picks: ['选项', title] })),
  },
  [
    part('', { height: 196, overflow: 'hidden', untouchable: true }, [
      picture('ground/copy-daily', { left: -60, top: -44, width: 790, height: 272 }),
      shape('fadeSide', { left: 0, top: 0, bottom: 0, width: 470 }),
      text.title('欲胜敌，先强己', { left: 30, top: 54, size: 44 }),
      text.onTeal('哪里不足，就从哪里练起', { left: 32, top: 122, size: 25 }),
      shape('goldLine', { left: 0, right: 0, bottom: 0, height: 3 }),
    ]),
    part('tabPage', { grow: 1 }, []),
  ],
);
