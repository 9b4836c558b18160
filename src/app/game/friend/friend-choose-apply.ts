/*
 * A popup that fills one list from recommendations or from a search by name, and sends friend
 * requests to a single player or to all at once. It asks for recommendations as soon as it is set
 * up. Each answer that arrives ends in `show`, which sets the page '结果' to tell the two kinds of
 * list apart.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdPlayerBasicInfoVO } from '#app/generated/messages';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { TextInput } from '#platform/ui/text-input';
import { showPlayer } from './friend-row';

/** Popup to find new friends, by name or from recommendations. */
export class FriendChooseApply extends GameLayerProxy {
  override getUIClass = () => LayerFriendChooseApply;
  override getUrl = () => 'ui://好友/组件_好友_添加好友';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerFriendChooseApply extends GameLayer<FriendChooseApply> {
  private input!: TextInput;

  override init(): void {
    const { com } = this;
    const { ModelFriend } = DI.ModelMgr;
    this.input = com.tm('input_name', TextInput);
    this.input.setOn('submit', this.search, this);
    com.tm('list', List).initVirtualList(this, this.showRow);
    com.tm('btn_search').setClick(this.search, this);
    com.tm('btn_refresh').setClick(() => this.recommend(ModelFriend.CmdFriendRecommendListReqMsg(true)));
    // The answer to this request carries players too, so it replaces the list in the same way as a
    // refresh.
    com.tm('btn_apply_all').setClick(() => this.recommend(ModelFriend.CmdFriendOnceApplyReqMsg()));
    void this.recommend(ModelFriend.CmdFriendRecommendListReqMsg());
  }

  /**
   * Takes a request that is already under way, so that different messages with the same answer
   * field can share it. Without an answer the list stays as it was.
   */
  private async recommend(
    request: Promise<{ recommendedPlayer: CmdPlayerBasicInfoVO[] } | undefined>,
  ): Promise<void> {
    const answer = await request;
    if (answer) this.show(answer.recommendedPlayer, '推荐');
  }

  private async search(): Promise<void> {
    const answer = await DI.ModelMgr.ModelFriend.CmdFriendSearchPlayerReqMsg(this.input.text);
    if (answer) this.show(answer.playerBasicInfo, '查找');
  }

  private show(players: readonly CmdPlayerBasicInfoVO[], page: '推荐' | '查找'): void {
    // The popup may have closed while the request ran.
    if (!this.isValid) return;
    this.com.setSelectedPage('结果', page);
    this.com.tm('lb_empty').visible = !players.length;
    this.com.tm('list', List).update(players);
  }

  private showRow(_index: number, row: Component, player: CmdPlayerBasicInfoVO): void {
    showPlayer(row, '添加好友', player);
    const showApplied = (isApplied: boolean): void => {
      row.tm('btn_apply').visible = !isApplied;
      row.tm('st_applied').visible = isApplied;
    };
    showApplied(player.isApplied);
    row.tm('btn_apply').setClick(async () => {
      if (!(await DI.ModelMgr.ModelFriend.CmdFriendApplyReqMsg(player.playerId))) return;
      // Kept on the player and not just on the row, because the list draws its rows again from
      // this data, and the button would otherwise come back.
      player.isApplied = true;
      if (this.isValid) this.com.tm('list', List).refreshVirtualList();
    });
  }
}
