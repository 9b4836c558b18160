/*
 * Lists the finalists with their power and lets the player back one of them. `enter` loads the
 * bracket first and then the candidates, and fills the list only if both requests succeed. Each
 * row asks `refuseSupport` whether backing is possible, and `back` asks again on the tap, so both
 * follow the same rule.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdSportsPlayer } from '#app/generated/messages';
import { totalPower } from '#app/utils/attributes/total-power';
import { showGoods } from '#app/widgets/goods/show-goods';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { openTeams, showContestant } from './contestants';
import { StageState } from './schedule';

/** Lists the finalists. The player can support one of them as champion. */
export class CampArenaGuess extends GameLayerProxy {
  override getUIClass = () => LayerCampArenaGuess;
  override getUrl = () => 'ui://阵营竞技/组件_阵营竞技_竞猜';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerCampArenaGuess extends GameLayer<CampArenaGuess> {
  override readonly tables = ['sportsTypeRef'] as const;
  override readonly closesForOthers = true;

  override init(): void {
    showGoods(this.com.tm('list_reward', List), DI.ModelMgr.ModelCampArena.getGuessReward());
    // Rows are drawn by `showCandidate`, both on `update` and on each refresh, so it has to read
    // the current state from the model.
    this.com.tm('list', List).initVirtualList(this, this.showCandidate);
  }

  override async enter(): Promise<void> {
    const { ModelCampArena } = DI.ModelMgr;
    // The bracket includes the id of the supported player.
    const isKnown = (await ModelCampArena.requestBattleInfo()) && (await ModelCampArena.requestGuessList());
    if (!isKnown || !this.isValid) return;
    const candidates = ModelCampArena.getTlCmdSportsPlayer();
    this.com.setSelectedPage('选手', candidates.length > 0);
    this.com.tm('list', List).update(candidates);
  }

  private showCandidate(_index: number, row: Component, player: CmdSportsPlayer): void {
    const { ModelCampArena } = DI.ModelMgr;
    const backed = ModelCampArena.getGuessPlayerId();
    showContestant(row.tm('com_head'), player, openTeams);
    row.tm('文本_名称').text = player.nickname;
    row.tm('com_power.文本_战力').text = BigNum.shortNum(totalPower(player.tlMonster));
    // This text is for players who aren't backed. Once one is, all the others show as unavailable.
    const others = refuseSupport() ? '不可支持' : '可支持';
    row.setSelectedPage('支持', backed === player.playerId ? '已支持' : others);
    row.tm('按钮_支持').setClick(() => this.back(player));
  }

  private async back({ playerId }: CmdSportsPlayer): Promise<void> {
    // The row may have been drawn before the final began. If so, the refresh below brings the
    // outdated buttons up to date.
    const refusal = refuseSupport();
    if (refusal) {
      DI.showTipFW(refusal);
      this.com.tm('list', List).refreshVirtualList();
      return;
    }
    const isBacked = await DI.ModelMgr.ModelCampArena.requestGuess(playerId);
    if (!isBacked || !this.isValid) return;
    DI.showTipFW('支持成功');
    // The rows compare themselves with the backed id again, so the chosen one changes its page
    // without a new request for the list.
    this.com.tm('list', List).refreshVirtualList();
  }
}

/** Returns why the player can't support anybody. The final may begin while the screen is open. */
function refuseSupport(): string | undefined {
  const { ModelCampArena } = DI.ModelMgr;
  // An id of 0 means that nobody is backed. This check comes first, so a player who has made his
  // choice gets this reason even after the final has begun.
  if (ModelCampArena.getGuessPlayerId()) return '每届只能支持一位选手';
  const isComing = ModelCampArena.getRaceTimeData('finalStart').state === StageState.coming;
  return isComing ? undefined : '当前不在竞猜阶段';
}
