/*
 * Draws a camp's saint into a component that the caller owns, from table rows and the player's
 * cached record. Whether that record exists decides the path: without it the story and the unlock
 * price are shown, with it the bonuses, the prayer progress and the sublimation steps. Nothing is
 * kept between calls, so the caller must call `showSaint` again after a change, and the saint
 * tables must be loaded before.
 */
import { DI } from '#app/controller/di';
import { textColor } from '#app/enum/colours';
import { showNeed } from '#app/game/hero/gear/gear-cost';
import type { CmdSaintInfoVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import type { AttributeSum } from '#app/utils/attributes/attribute-sums';
import { bonusSources } from '#app/utils/attributes/fight-power-utils';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { prayerBonuses, sublimationBonuses, sumEffects } from './saint-effects';
import { showBonus } from './show-bonus';

/** Shows the saint of a camp. */
export function showSaint(com: Component, camp: number, campName: string): void {
  const saint = DI.CacheMgr.getCmdSaintInfoVO(camp);
  const row = DI.Ref.RefMgrsaintRef.getRef('camp', camp);
  // A camp without a row leaves the component as it was.
  if (!row) return;
  com.tm('ld_icon').icon = ResourceMgr.handlePath(row.bgImg);
  com.tm('lb_name').text = FW.G_W(row.name);
  com.tm('lb_lv').text = `Lv.${saint?.level ?? 0}`;
  com.setSelectedPage('已解锁', !!saint);
  if (saint) showOpened(com, saint);
  else showClosed(com, row, campName);
}

/**
 * Only the first entry of `openNeed` is shown as the price, so the list must not be empty.
 */
function showClosed(com: Component, { story, openNeed: [price] }: RefRow<'saintRef'>, camp: string): void {
  com.tm('lb_unlock_desc').text = FW.G_W(story);
  const promise = FW.G_W('解锁该神明为我方[color=#ff4e4e]{0}阵营武将[/color]提供属性加成');
  com.tm('lb_unlock_tip').text = StringUtil.format(promise, FW.G_W(camp));
  const owned = DI.ModelMgr.ModelBag.getBagItemNum(price.refId);
  const cell = com.tm('com_unlock_icon', ViewGoods);
  cell.updateByRefId(price.refId);
  cell.showTips = true;
  // Owning exactly the price is enough: 9 of 10 is red, 10 of 10 is white.
  const colour = owned < price.number ? textColor.Red : textColor.white;
  cell.setCountString(`${BigNum.shortNumNew(owned)}/${price.number}`, colour);
}

function showOpened(com: Component, saint: CmdSaintInfoVO): void {
  const { refId, level, caste } = saint;
  const levelRow = DI.Ref.RefMgrsaintLevelRef.getRef(['level', 'refId'], level, refId);
  const rankRow = DI.Ref.RefMgrsaintCasteRef.getRef(['caste', 'refId'], caste, refId);
  // Both rows are needed below: `levelRow` for the prayer part, `rankRow` for the sublimation
  // part. If either is missing, the component keeps its earlier lists and costs, though name,
  // level and unlocked page are already set.
  if (!levelRow || !rankRow) {
    FW.Log.error(`saintCasteRef error: cast:${caste}, refId:${refId}`);
    return;
  }
  const ofPrayer = prayerBonuses(saint, bonusSources.rows);
  const ofSublimation = sublimationBonuses(saint, bonusSources.rows);
  // The first list adds up both sources, while the next two show each source by itself.
  showGifts(com, 'list_prop', sumEffects([...ofPrayer, ...ofSublimation]));
  showGifts(com, 'list_pray_prop', ofPrayer);
  showGifts(com, 'list_up_prop', ofSublimation);
  // A reset is offered only when there is progress to undo. Prayer starts at level 1, so level 1
  // with 0 experience hides the button, and level 1 with 5 experience shows it.
  com.tm('btn_reset_pray').visible = level > 1 || saint.currExp > 0;
  com.tm('btn_reset_sublimation').visible = caste > 0 || rankRow.level > 0;
  showPrayer(com, saint, levelRow);
  showSublimation(com, rankRow);
}

function showPrayer(com: Component, { refId, currExp }: CmdSaintInfoVO, row: RefRow<'saintLevelRef'>): void {
  // The table sets the highest level: when it has no row for the next one, the button is disabled
  // and reads as maxed out.
  const hasNext = !!DI.Ref.RefMgrsaintLevelRef.getRef(['level', 'refId'], row.level + 1, refId);
  com.tm('lb_pray_lv').text = `Lv.${row.level}`;
  // The bar takes a percentage: 30 of 120 experience gives 25.
  com.tm('pb_pray_lv', ProgressBar).value = (currExp / row.needExp) * 100;
  com.tm('lb_pray_exp').text = `${currExp}/${row.needExp}`;
  showKey(com, 'btn_pray', '祈福', hasNext);
  showCost(com, 'pray', '祈福消耗', row.cost);
}

/** Shows the steps to the next level. Completed ones are lit. */
function showSublimation(com: Component, { refId, caste, level, cost }: RefRow<'saintCasteRef'>): void {
  const { RefMgrsaintCasteRef } = DI.Ref;
  // A level spans several rows, told apart by `caste`. With steps 10 to 14 and the player at 12,
  // steps 10 and 11 are lit.
  const steps = RefMgrsaintCasteRef.getTlRef(['level', 'refId'], level, refId);
  const list = com.tm('list_up_exp', List);
  list.init(undefined, (_index, pip: Component, step: RefRow<'saintCasteRef'>) =>
    pip.setSelectedPage('已升级', step.caste < caste),
  );
  // The pips must stand in ascending order to fill up from one end. `toSorted` makes a copy and
  // leaves the looked-up array unchanged.
  list.update(steps.toSorted((left, right) => left.caste - right.caste));
  com.tm('lb_up_lv').text = `Lv.${level}`;
  // The next step is `caste + 1`, not `level + 1`, because one sublimation moves a single step,
  // which may stay within the level.
  showKey(com, 'btn_up', '升华', !!RefMgrsaintCasteRef.getRef(['caste', 'refId'], caste + 1, refId));
  showCost(com, 'up', '升华消耗', cost);
}

function showKey(com: Component, name: string, title: string, hasNext: boolean): void {
  const key = com.tm2(name);
  key.text = FW.G_W(hasNext ? title : '已满级');
  key.enabled = hasNext;
}

/**
 * `track` forms the names of the slots, such as `ld_pray_res1`, and `pages` names the controller
 * that shows or hides the whole cost area. There are two slots, so a third cost would not be
 * shown.
 */
function showCost(com: Component, track: string, pages: string, cost: readonly Goods[]): void {
  com.setSelectedPage(pages, cost.length ? '显示' : '隐藏');
  // Goes through both slots even if there are fewer costs, since the component is reused and an
  // unfilled slot would keep the cost of the camp shown before.
  for (const at of [0, 1]) {
    const [picture, label] = [com.tm2(`ld_${track}_res${at + 1}`), com.tm2(`lb_${track}_res${at + 1}`)];
    if (cost[at]) {
      showNeed(picture, label, cost[at]);
    } else {
      picture.icon = '';
      label.text = '';
    }
  }
}

function showGifts(com: Component, name: string, gifts: readonly AttributeSum[]): void {
  const list = com.tm2(name, List);
  list.init(undefined, showBonus);
  list.update(gifts);
}
