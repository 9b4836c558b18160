/*
 * Draws the state of one refining slot and works out the price, odds and losses of the next
 * attempt. `show` distinguishes three cases: no refinable piece, the highest level, and a slot
 * with a next level; only the last one fills `costs`, which the tab reads before it sends an
 * attempt. The rules about charms are plain functions beside the class, so the tab can test a
 * charm with the same odds that are displayed. Rates are kept in ten-thousandths until they are
 * shown.
 */
import { DI } from '#app/controller/di';
import { showNeed } from '#app/game/hero/gear/gear-cost';
import type { ExtraAttribute } from '#app/game/hero/growth/refining';
import type { CmdEquipmentType } from '#app/generated/enums';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { LuckyOption } from './lucky-option';
import { refineSetting } from './refinable';

/**
 * Names by quality, which counts from 1, so the index is the quality minus 1.
 */
const qualities = ['白装', '绿装', '蓝装', '紫装', '橙装', '红装'];
/**
 * A success rate of 100 %, in ten-thousandths.
 */
const certain = 10_000;

/** Shows a slot's refining level and bonus, and the price of the next level. */
export class RefineStep {
  /** Price of the next level. */
  costs: readonly Goods[] = [];

  constructor(private readonly com: Component) {}

  /** @param level - `undefined` if the slot has no piece that can be refined */
  show(hero: CmdMonsterVO, type: CmdEquipmentType, level: number | undefined, lucky: LuckyOption): void {
    const { com } = this;
    // The row of the level to be reached. It is missing at the highest level, which is how that
    // case is recognized below.
    const next = DI.Ref.RefMgrequipRefineRef.getRef(['type', 'level'], type, (level ?? 0) + 1);
    // Compared with `undefined` because level 0 is a valid state: the slot can be refined but
    // hasn't been yet.
    com.setSelectedPage('能否精炼', level !== undefined);
    com.setSelectedPage('满级', level !== undefined && !next);
    this.showAttributes(hero, type, level ?? 0);
    // Cleared on each call, so that the price of an earlier slot or level doesn't remain when
    // there is no next step.
    this.costs = [];
    if (level === undefined) this.showNeeded();
    else this.showLevel(type, level);
    if (level !== undefined && next) this.showNext(type, level, next, lucky);
  }

  private showNeeded(): void {
    const { com } = this;
    // A setting of 6 reads index 5, '红装'.
    const quality = qualities[refineSetting('unlockEquipmentPrecious') - 1];
    const name = StringUtil.format(FW.G_W('{0}星{1}'), refineSetting('unlockEquipmentStar'), FW.G_W(quality));
    com.tm('文本_提示', Label).setVar('name', name).flushVars();
    com.tm('文本_当前等级').text = FW.G_W('暂无等级');
    com.tm('文本_当前属性').text = FW.G_W('暂无属性');
  }

  private showLevel(type: CmdEquipmentType, level: number): void {
    const { com } = this;
    // Level 0 has no bonus of its own. The row of level 1 supplies the attribute's name, and the
    // value is shown as 0.
    const effect = DI.ModelMgr.ModelHero.getEquipRefineBaseEffect(type, Math.max(level, 1));
    if (!effect) return;
    const value = level ? GameConsts.getAttrValue(effect) : 0;
    com.tm('文本_当前等级').text = StringUtil.format(FW.G_W('{0}级'), level);
    com.tm('文本_当前属性').text = `${FW.G_W(GameConsts.getAttrName(effect.type))}(${value})`;
  }

  private showAttributes(hero: CmdMonsterVO, type: CmdEquipmentType, level: number): void {
    const list = this.com.tm('list_attr', List);
    // The renderer is set anew on each call because it captures the level, which decides what is
    // marked as unlocked.
    list.init(this, (_index, row: Component, attribute: ExtraAttribute) =>
      showExtraAttribute(row, attribute, level),
    );
    list.update(DI.ModelMgr.ModelHero.getEquipRefineTlExtraEffect(type, hero));
  }

  private showNext(
    type: CmdEquipmentType,
    level: number,
    next: RefRow<'equipRefineRef'>,
    lucky: LuckyOption,
  ): void {
    const { com } = this;
    const { ModelHero } = DI.ModelMgr;
    this.costs = next.cost;
    com.tm('文本_下一等级').text = StringUtil.format(FW.G_W('{0}级'), level + 1);
    com.tm('文本_下一属性').text = GameConsts.getAttrValue(
      ModelHero.getEquipRefineBaseEffect(type, level + 1),
    );
    // The component's fields are numbered from 1, so the first cost goes to `icon1`. It needs a
    // pair of fields for every cost in the row.
    for (const [at, cost] of next.cost.entries()) {
      showNeed(com.tm(`icon${at + 1}`), com.tm(`文本_消耗${at + 1}`), cost);
    }
    // Without a charm the list has no first entry, and the charm's display is switched off.
    const [charm] = ModelHero.getRefineItemByType(lucky);
    com.setSelectedPage('幸运精炼', !!charm);
    if (charm) com.tm('com_icon', ViewGoods).updateByRefId(charm.refId);
    // The charm option appears only if the attempt can fail.
    com.setSelectedPage('显示幸运精炼', next.successRate < certain);
    com
      .tm('文本_概率', Label)
      .setVar('rate', Math.floor(successRate(next.successRate, lucky) / 100))
      .setVar('lv', levelsLost(level, lucky))
      .flushVars();
  }
}

function successRate(rate: number, option: LuckyOption): number {
  if (option === LuckyOption.certain) return certain;
  // 1000 is 10 %. The cap matters near the top: 9,500 with `better` stays at 10,000 rather than
  // 10,500.
  return Math.min(rate + (option === LuckyOption.better ? 1000 : 0), certain);
}

/** Whether a failed attempt at this level costs levels. */
export function canLose(level: number): boolean {
  // The level is the one before the attempt.
  return level >= refineSetting('startDownLv');
}

/** Whether a charm has any effect on the next attempt. */
export function canHelp(option: LuckyOption, type: CmdEquipmentType, level: number): boolean {
  // False at the highest level, where there is no next attempt, and for a step that can't fail.
  // `guarded` has a further condition, as it only reduces a loss: below the level where losses
  // start it would be wasted.
  const next = DI.Ref.RefMgrequipRefineRef.getRef(['type', 'level'], type, level + 1);
  return !!next && next.successRate < certain && (option !== LuckyOption.guarded || canLose(level));
}

function levelsLost(level: number, option: LuckyOption): number {
  if (!canLose(level)) return 0;
  // With a setting of 2, a failure costs two levels, or one with `guarded`. Below the starting
  // level of losses the result is 0 whatever the charm.
  return refineSetting('failDownLv') - Number(option === LuckyOption.guarded);
}

/** Shows an attribute that refining unlocks at some level. */
export function showExtraAttribute(row: Component, { level, attr }: ExtraAttribute, reached: number): void {
  const [effect] = DI.Ref.RefMgrequipRefineAttrRef.getRef('refId', attr)?.effect ?? [];
  if (!effect) return;
  row.tm('icon').icon = GameConsts.getAttrIcon(effect.type);
  row.tm('文本_属性名').text = FW.G_W(GameConsts.getAttrName(effect.type));
  row.tm('文本_值').text = `+${GameConsts.getAttrValue(effect, 2, true)}`;
  // Reaching the exact level is enough: an attribute of level 5 is unlocked at 5.
  row.setSelectedPage('已解锁', reached >= level);
  row.tm('文本_等级', Label).setVar('lv', level).flushVars();
}
