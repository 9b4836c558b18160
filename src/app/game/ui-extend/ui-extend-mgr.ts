/*
 * Registers a widget class for each component URL in a table, so that the UI factory makes these
 * components as instances of that class. The table names classes as strings. The modules in
 * `widgets/` are loaded eagerly and their exports merged into one lookup by name, in which
 * `initUIExtend` finds each class. Components made before that call miss their widget.
 */
import type { Component } from '#platform/ui/component';
import { setExtension } from '#platform/ui/factory';

/**
 * The value may be `undefined` because a binding can name a class that no module exports.
 */
type WidgetClasses = Readonly<Record<string, (new () => Component) | undefined>>;

/** Which component is brought to life by which widget class. */
const bindings: readonly (readonly [url: string, className: string])[] = [
  ['ui://武将/组件_下拉', 'ViewPullDown2'],
  ['ui://角色系统/组件_下拉', 'ViewPullDown'],
  ['ui://公用0组件/公用_组件_玩家头像', 'ViewNewPlayerHeadItem'],
  ['ui://公用0组件/公用_按钮_空_时间', 'ViewBtnTime'],
  ['ui://公用0组件/公用_八卦', 'ViewCampItem'],
  ['ui://战役/组件_战役_日常副本_列表项', 'ViewGameCopyItem'],
  ['ui://公用0组件/公用_组件_玩家头像_level', 'ViewNewPlayerHeadItem'],
  ['ui://服务器选择/服务器_组件_玩家头像', 'ViewNewPlayerHeadItem'],
  ['ui://公用0组件/公用_组件_下拉刷新', 'ScrollPaneHeader'],
  ['ui://公用0组件/公用_组件_联盟头像', 'ViewGuildItem'],
  ['ui://公用0组件/公用_按钮_活动入口', 'ActButton'],
  ['ui://公用0组件/公用_按钮_空_长按点击', 'ViewBtnLongTabOrClick'],
  ['ui://公用0组件/公用_道具_all', 'ViewGoods'],
  ['ui://公用0组件/公用_道具_all_name', 'ViewGoods'],
  ['ui://公用0组件/公用_道具图标', 'ViewGoodsItem'],
  ['ui://公用0组件/公用_武将头像框', 'ViewHeroItem'],
  ['ui://公用0组件/公用_副将图标', 'ViewFuJiangItem'],
  ['ui://公用0组件/公用_装备图标', 'ViewEquipItem'],
  ['ui://公用0组件/公共_道具_领取项', 'ViewGoodsGet'],
  ['ui://武将副将/组件_武将副将_消耗道具', 'ViewCost'],
  ['ui://公用0组件/公用_神兵图标', 'ViewImmortalsItem'],
  ['ui://公用0组件/公用_组件_技能图标', 'ViewSkilltem'],
  ['ui://公用0组件/公用_组件_技能图标带名字', 'ViewNameSkilltem'],
  ['ui://公用0组件/公用_道具天书', 'ViewSkyBookItem'],
  ['ui://公用0组件/公用_道具宝珠', 'ViewJewelItem'],
  ['ui://公用0组件/公用_战马技能item', 'ViewBattleHorseSkilltem'],
  ['ui://公用0组件/公用_战马技能item_带名字', 'ViewBattleHorseSkillNameItem'],
  ['ui://公用0组件/公用_战马图标', 'ViewBattleHorseHeadItem'],
  ['ui://公用0组件/公用_战马图标带名字', 'ViewBattleHorseHeadNameItem'],
  ['ui://公用0组件/公用_道具_all_name_深', 'ViewGoods'],
  ['ui://公用0组件/公用_武将卡牌', 'ViewHeroItem'],
  ['ui://公用0组件/公用_武将卡牌_小', 'ViewHeroItem'],
];

/** Each widget class is found by its file in `widgets/`. */
const files = import.meta.glob<WidgetClasses>(['./widgets/*.ts', '!./widgets/*.test.ts'], { eager: true });

/** Binds the shared widgets to their components. */
export class UIExtendMgr {
  static readonly __cname = 'UIExtendMgr';

  /** Called once at the start, before any component is made. One without a class stays a plain component. */
  static initUIExtend(classes: WidgetClasses = Object.assign({}, ...Object.values(files))): void {
    // Several URLs may share one class: `ViewGoods` and `ViewHeroItem` serve three each.
    for (const [url, className] of bindings) {
      // The name must equal the name of the export, not that of the file. The compiler doesn't
      // check these strings, so after renaming a class its binding is skipped without an error. If
      // two modules export the same name, the one merged last wins.
      const type = classes[className];
      if (type) setExtension(url, type);
    }
  }
}
