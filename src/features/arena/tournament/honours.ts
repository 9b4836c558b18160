/*
 * Holds three windows about results and prizes: the player's last season, the top three, and the
 * rewards for each range of ranks. The first two draw nothing but the message passed to them on
 * loading, and the third reads its tiers from a reference table. None of them sends a request, so
 * each is complete after `init`.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdActivityEndBC, CmdJiuZhouLastInfo, CmdJiuZhouWinnerPlayer } from '#app/generated/messages';
import { goodsTables } from '#app/ref/goods-ranges';
import type { RankReward } from '#app/ref/row-shapes';
import { TimeUtil } from '#app/utils/time-util';
import { showGoods } from '#app/widgets/goods/show-goods';
import { showRankRange } from '#app/widgets/players/show-rank';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import { escapeMarkup } from '#platform/text/markup';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { openCard } from './open-card';

/** The player's result of the last season. */
export class ArenaJiuZhouLastComplete extends GameLayerProxy<CmdJiuZhouLastInfo> {
  override getUIClass = () => LayerArenaJiuZhouLastComplete;
  override getUrl = () => 'ui://擂台/组件_擂台_九州逐鹿_上期结算';
  /**
   * Shares its order with the other windows here, which open above the tournament's screens.
   */
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** Top three at the end of a season. */
export class ArenaJiuZhouTheThree extends GameLayerProxy<CmdActivityEndBC> {
  override getUIClass = () => LayerArenaJiuZhouTheThree;
  override getUrl = () => 'ui://擂台/组件_擂台_九州逐鹿_九州逐鹿前三';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** Rewards by rank. */
export class ArenaJiuZhouRewardPreview extends GameLayerProxy {
  override getUIClass = () => LayerArenaJiuZhouRewardPreview;
  override getUrl = () => 'ui://擂台/组件_擂台_九州逐鹿_奖励预览';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerArenaJiuZhouLastComplete extends GameLayer<ArenaJiuZhouLastComplete> {
  override openEffectName = 'LayerArenaJiuZhouLastComplete';
  override readonly closesForOthers = true;

  override init({ rank, battleNum, winNum, nickname }: CmdJiuZhouLastInfo): void {
    const { com } = this;
    const { ModelArenaJiuZhou } = DI.ModelMgr;
    // Records that the result has been seen, separately for each mode. `LayerArenaJiuZhouMain`
    // checks the same flags before it opens this window, so without this step each of its
    // refreshes would open it again.
    if (ModelArenaJiuZhou.isCrossServer) ModelArenaJiuZhou.hadOpenLastCSComplete = true;
    else ModelArenaJiuZhou.hadOpenLastComplete = true;
    com.tm('lb_rank').text = String(rank);
    com.tm('lb_competition_total').text = String(battleNum);
    com.tm('lb_competition_win').text = String(winNum);
    const words = FW.G_W('恭喜[color=#00ff00]{0}[/color]获得以上成就');
    // The text contains colour markup, so the name has to be escaped: brackets in a nickname would
    // otherwise be read as tags.
    com.tm('lb_tip').text = StringUtil.format(words, escapeMarkup(nickname));
  }
}

class LayerArenaJiuZhouTheThree extends GameLayer<ArenaJiuZhouTheThree> {
  override openEffectName = 'LayerArenaJiuZhouTheThree';
  override readonly closesForOthers = true;

  override init({ activityEndTime, tlCmdJiuZhouWinnerPlayer }: CmdActivityEndBC): void {
    const { com } = this;
    const time = TimeUtil.time2String2_(activityEndTime);
    com.tm('lb_time').text = StringUtil.format(FW.G_W('比赛时间:{0}'), time);
    // The order of the message isn't relied on; the place on the podium is the position after
    // sorting.
    const winners = tlCmdJiuZhouWinnerPlayer.toSorted((a, b) => a.rank - b.rank);
    // Goes through three fixed places instead of the winners. With two winners, `winners[2]` is
    // undefined and `com_3` is hidden.
    for (const place of [0, 1, 2]) showWinner(com.tm(`com_${place + 1}`, Component), place, winners[place]);
  }
}

/**
 * `place` counts from 0 and is also the index of the 排名 page, so the winner in `com_1` gets index
 * 0.
 */
function showWinner(slot: Component, place: number, winner: CmdJiuZhouWinnerPlayer | undefined): void {
  slot.visible = !!winner;
  if (!winner) return;
  const { playerId, nickname, avatarId, avatarFrameId, level } = winner;
  slot.setSelectedIndex('排名', place);
  slot.tm('lb_name').text = nickname;
  const head = slot.tm('com_head', ViewNewPlayerHeadItem);
  void head.updateHead2(avatarId, avatarFrameId, level);
  head.setClick(() => openCard(playerId));
}

class LayerArenaJiuZhouRewardPreview extends GameLayer<ArenaJiuZhouRewardPreview> {
  /**
   * The tiers come from `jiuZhouConfigRef`; the other tables describe the goods that the rows
   * show.
   */
  override readonly tables = ['jiuZhouConfigRef', ...goodsTables()] as const;
  override readonly closesForOthers = true;

  override init(): void {
    const list = this.com.tm('list', List);
    // Each row holds a list of its own, also named `list`, for the goods of its tier.
    list.initVirtualList(this, (_index, row: Component, tier: RankReward) => {
      showRankRange(row, tier, 'text_rank');
      showGoods(row.tm('list', List), tier.reward);
    });
    // Comes after `initVirtualList`, which supplies the function that draws the rows.
    list.update(DI.Ref.setting('jiuZhouConfigRef', 'rankReward'));
  }
}
