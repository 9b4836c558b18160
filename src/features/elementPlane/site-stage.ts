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

/** Shows a stage of a site: it is fought for once, and swept from then on. */
export function showSiteStage(index: number, cell: Component, { row, isCleared }: SiteStage): void {
  const { stageRefId, pow = 0, firstReward, reward } = row;
  cell.tm('lb_rank').text = String(index + 1);
  cell.tm('lb_power').text = BigNum.shortNumNew(pow);
  cell.setSelectedPage('首通', !isCleared);
  showGoods(cell.tm('list_reward', List), isCleared ? reward : firstReward);
  const key = cell.tm('btn_challenge');
  key.visible = !isCleared;
  key.grayed = !!missingFor(row);
  key.setClick(() => challenge(row));
  const sweep = cell.tm('btn_mop_up');
  sweep.visible = isCleared;
  sweep.setClick(() => DI.ModelMgr.ModelElementPlane.CmdElementPlaneSweepReqMsg(stageRefId));
}

/** What the player lacks for a stage, in words. */
function missingFor({ playerLevel = 0, pow = 0 }: StageRow): string | undefined {
  const player = DI.CacheMgr.getCmdPlayer();
  if ((player?.level ?? 0) < playerLevel) return `${playerLevel}${FW.G_W('级开启')}`;
  if (Number(player?.power ?? 0) < pow) return StringUtil.format(FW.G_W('战力{0}开启'), BigNum.shortNum(pow));
  return undefined;
}

function challenge(row: StageRow): void {
  const { stageRefId, fightType, preStage } = row;
  const { ModelElementPlane } = DI.ModelMgr;
  if (DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombat(stageRefId, true)) return;
  const missing = missingFor(row);
  const before = preStage ? ModelElementPlane.CmdEPStageInfo.get(fightType)?.get(preStage) : undefined;
  if (missing) DI.showTip(missing);
  else if (before?.status === false) DI.showTipFW('通关前面的关卡后开启');
  else void ModelElementPlane.challengeReqMsg(fightType, stageRefId);
}
