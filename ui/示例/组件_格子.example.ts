/*
 * Shows the game's shared widgets side by side: goods in `typical`, and in `fullest` hero cards,
 * portraits, skills and other widgets. Each entry is a `Cell`, which pairs a component's url with
 * a function that fills the widget created from it. The helpers fix the url and the widget type,
 * so that most entries give only their data. An entry that needs further calls, such as a red dot
 * or a page, passes its own function instead.
 */
import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import type { ViewBattleHorseHeadNameItem } from '#app/game/battle-horse/widgets/view-battle-horse-head-name-item';
import type { ViewBattleHorseSkillNameItem } from '#app/game/battle-horse/widgets/view-battle-horse-skill-name-item';
import { CmdGenderEnum } from '#app/generated/enums';
import type { ViewGoods } from '#app/widgets/goods/view-goods';
import type { ViewGoodsGet } from '#app/widgets/goods/view-goods-get';
import type { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import type { ViewCampItem } from '#app/widgets/heroes/view-camp-item';
import type { ViewNameSkilltem } from '#app/widgets/heroes/view-name-skilltem';
import type { ViewGuildItem } from '#app/widgets/players/view-guild-item';
import type { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import type { ViewCost } from '#app/widgets/trade/view-cost';
import { screenExample } from '#design/example';
import type { Component } from '#platform/ui/component';
import { createServices } from '#test/headless/create-services';
import { type Cell, Cells } from '#test/screens/cells';

const { zhaoYun, luBu, baiQi, guanYu, zhouYu, sunShangxiang, zhugeLiang, zhenMi } = HeroId;
const { rareVoucher, shardsOf5Stars, commonVoucher, ascensionPill, campaignChest } = Item;

/**
 * Builds an entry from the package 公用0组件. The cast to `Widget` isn't checked at run time: if the
 * type doesn't belong to the named component, `show` calls methods that the widget may not have.
 */
function cell<Widget extends Component>(name: string, show: (widget: Widget) => unknown): Cell {
  return { url: `ui://公用0组件/${name}`, show: widget => show(widget as Widget) };
}

/** A goods cell with optional details. */
const goods = (refId: number, count?: number, star?: number, level?: number): Cell =>
  cell<ViewGoods>('公用_道具_all_name', widget => widget.updateByRefId(refId, count, star, level));

/**
 * Takes the component's name because cards, small cards and portrait frames are all filled through
 * `ViewHeroItem`.
 */
const hero = (name: string, show: (widget: ViewHeroItem) => unknown): Cell => cell(name, show);
const card = (refId: number, star: number, level: number): Cell =>
  hero('公用_武将卡牌', widget => widget.updateByRefId(refId, star, level));
const smallCard = (refId: number, star: number, level: number): Cell =>
  hero('公用_武将卡牌_小', widget => widget.updateByRefId(refId, star, level));
/**
 * Takes a function rather than the data, since the portraits below pass different numbers of
 * arguments and one also selects a page.
 */
const head = (show: (widget: ViewNewPlayerHeadItem) => unknown): Cell =>
  cell('公用_组件_玩家头像_level', show);
/**
 * The level may be left out, as for skill 20511 below; the widget then gets undefined, not 0.
 */
const skill = (skillId: number, level?: number): Cell =>
  cell<ViewNameSkilltem>('公用_组件_技能图标带名字', widget => widget.updateByRefId(skillId, level));
/**
 * The skill is always 20211, so entries differ only in the mark, the lock and the upgrade text:
 * horseSkill(2, true, '需三匹') is a locked one with mark 2 and that text.
 */
const horseSkill = (mark: number, isLocked = false, upgrade = ''): Cell =>
  cell<ViewBattleHorseSkillNameItem>('公用_战马技能item_带名字', widget =>
    widget.updateByRefId(20211, undefined, true, false, mark, isLocked, upgrade),
  );

/**
 * Arguments of `goods` are by position, so a skipped one is given as undefined: goods(luBu,
 * undefined, 7, 120) has star 7 and level 120 but no count. A count of 0, as for 1700001, is a
 * value of its own and not the same as none.
 */
export default screenExample(Cells, {
  prepare: createServices,
  typical: [
    goods(Currency.gold, 200_000),
    goods(rareVoucher, 3),
    goods(shardsOf5Stars, 12),
    goods(600504, 1),
    goods(700602, 30),
    goods(zhaoYun),
    goods(900205, 15),
    goods(luBu, undefined, 7, 120),
    goods(2700001),
    goods(1700001, 0),
    goods(1800004, 6),
    goods(2000001, undefined, undefined, 3),
    goods(2100002, 20),
    goods(2200001, 1, 3),
    goods(2400001, 5),
    goods(2500001, 0, 0, 12),
    goods(2900001, 0, 4),
    goods(1100001),
    goods(1600001),
    goods(320002),
    goods(-100),
    cell<ViewGoods>('公用_道具_all', widget => {
      widget.updateByRefId(commonVoucher, 5);
      widget.setGet();
    }),
    cell<ViewGoods>('公用_道具_all', widget => {
      widget.updateByRefId(ascensionPill, 5);
      // Gives the count as a text of its own, 5/20 in red, after the update that passed a plain 5.
      widget.setCountString('5/20', '#ff4e4e');
      widget.setRedPoint(true);
    }),
  ],
  fullest: [
    card(baiQi, 5, 120),
    card(luBu, 4, 112),
    card(guanYu, 3, 108),
    card(zhouYu, 11, 200),
    smallCard(zhaoYun, 5, 96),
    smallCard(sunShangxiang, 7, 92),
    hero('公用_武将卡牌_小', widget => widget.resetNull()),
    hero('公用_武将头像框', widget => {
      widget.updateByRefId(zhugeLiang, 5, 104);
      widget.showName();
    }),
    hero('公用_武将头像框', widget => {
      widget.updateByRefId(zhenMi, 4, 60);
      widget.setReliefTips();
      widget.setRedPoint();
    }),
    hero('公用_武将头像框', widget => widget.resetNull()),
    head(widget => widget.updateHead2(310001, 320002, 68, CmdGenderEnum.MALE)),
    head(widget => widget.updateHead2('头像_貂蝉', 320001, 32, CmdGenderEnum.FEMALE)),
    head(widget => widget.updateHead2('头像_赵云')),
    head(widget => {
      widget.updateHead2('', 320001);
      // Selected on the widget itself, as the page 队长 isn't among the arguments of `updateHead2`.
      widget.setSelectedPage('队长', '是');
    }),
    cell<ViewGuildItem>('公用_组件_联盟头像', widget => widget.updateByRefId(2)),
    skill(20211, 3),
    skill(20511),
    horseSkill(-1),
    horseSkill(0),
    horseSkill(2, true, '需三匹'),
    cell<ViewBattleHorseHeadNameItem>('公用_战马图标带名字', widget =>
      widget.updateByVo({ refId: 2500002, level: 30 }),
    ),
    cell<ViewCampItem>('公用_八卦', widget =>
      widget.updateByFormationInfos([zhaoYun, guanYu, zhouYu, luBu].map(monsterRefId => ({ monsterRefId }))),
    ),
    cell<ViewGoodsGet>('公共_道具_领取项', widget => {
      widget.updateByRefId(campaignChest, 1);
      widget.setState('可领取');
    }),
    {
      url: 'ui://武将副将/组件_武将副将_消耗道具',
      // Written out because `cell` can only build urls of the package 公用0组件, and this component is
      // in 武将副将. The casts are as unchecked as the one in `cell`.
      show: widget => {
        (widget as ViewCost).InitByRefId(ascensionPill);
        (widget as ViewCost).UpdateNum(12, 200);
      },
    },
  ],
});
