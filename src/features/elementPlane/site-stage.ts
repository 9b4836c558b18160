/*
 * Draws one row of a site's stage list and handles its two buttons. The site calls `showSiteStage`
 * for a cell whenever the list draws it, and the level and power checks run again on each draw and
 * each tap. Battles and sweeps go through the model, whose events redraw the list.
 */
import { DI } from '#app/controller/di';
import type { StageRow } from '#app/ref/rows/battle';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

export interface SiteStage {
  readonly row: StageRow;
  readonly isCleared: boolean;
}

/** Shows a stage of a site. After the first victory it can only be swept. */
export function showSiteStage(index: number, cell: Component, { row, isCleared }: SiteStage): void {
  const { stageRefId, pow = 0, firstReward, reward } = row;
  cell.tm('lb_rank').text = String(index + 1);
  cell.tm('lb_power').text = BigNum.shortNumNew(pow);
  cell.setSelectedPage('首通', !isCleared);
  showGoods(cell.tm('list_reward', List), isCleared ? reward : firstReward);
  const key = cell.tm('btn_challenge');
  // A virtual list reuses its cells, so both buttons are set each time; otherwise one could stay
  // visible from another stage.
  key.visible = !isCleared;
  key.grayed = isBelowLevel(row) || isBelowPower(row);
  key.text = isBelowLevel(row) ? unlockText(row) : FW.G_W(isBelowPower(row) ? '战力不足' : '挑战');
  key.setClick(() => challenge(row));
  const sweep = cell.tm('btn_mop_up');
  sweep.visible = isCleared;
  sweep.setClick(() => DI.ModelMgr.ModelElementPlane.CmdElementPlaneSweepReqMsg(stageRefId));
}

const isBelowLevel = ({ playerLevel = 0 }: StageRow): boolean =>
  (DI.CacheMgr.getCmdPlayer()?.level ?? 0) < playerLevel;
/**
 * The power only has to reach `pow`: exactly 1600000 is enough for a stage that asks for 1600000.
 * Without a player it counts as 0.
 */
const isBelowPower = ({ pow = 0 }: StageRow): boolean => Number(DI.CacheMgr.getCmdPlayer()?.power ?? 0) < pow;
const unlockText = ({ playerLevel }: StageRow): string => `${playerLevel}${FW.G_W('级开启')}`;

function challenge(row: StageRow): void {
  const { stageRefId, fightType, preStage, pow = 0 } = row;
  const { ModelElementPlane } = DI.ModelMgr;
  if (DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombat(stageRefId, true)) return;
  const before = preStage ? ModelElementPlane.CmdEPStageInfo.get(fightType)?.get(preStage) : undefined;
  // The first failed condition decides the tip, in the same order as the text on the button.
  if (isBelowLevel(row)) DI.showTip(unlockText(row));
  else if (isBelowPower(row)) DI.showTip(StringUtil.format(FW.G_W('战力{0}开启'), BigNum.shortNum(pow)));
  else if (before?.status === false) DI.showTipFW('通关前面的关卡后开启');
  else void ModelElementPlane.challengeReqMsg(fightType, stageRefId);
}
