/*
 * Fills a layer with the head, name, shortened power and `supportFriend` heroes of one pass
 * record. The proxy supplies the view class, the package URL and the sort order, and the view does
 * all its work in `init`. `CtrlExpedition.openRecordList` loads it only when there is a record, so
 * `init` takes the message apart without a check.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import type { CmdEpicStageItem, CmdMonsterVO } from '#app/generated/messages';
import type { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** The team with which a player completed a land. */
export class ExpeditionPlayerInfo extends GameLayerProxy<CmdEpicStageItem> {
  override getUIClass = () => LayerExpeditionPlayerInfo;
  override getUrl = () => 'ui://将军远征/组件_将军远征_玩家阵容';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerExpeditionPlayerInfo extends GameLayer<ExpeditionPlayerInfo> {
  override readonly closesForOthers = true;

  override init({ avatarRefId, nickname, power, supportFriend }: CmdEpicStageItem): void {
    const { com } = this;
    void com.tm('com_head', ViewNewPlayerHeadItem).updateHead2(avatarRefId);
    com.tm('lb_name').text = nickname;
    com.tm('lb_power').text = BigNum.shortNum(power);
    const list = com.tm('list_hero', List);
    // `List` hands over a plain component, so the cast relies on the list's item being a
    // `ViewHeroItem`.
    list.init(undefined, (_index, row: Component, hero: CmdMonsterVO) =>
      (row as ViewHeroItem).updateByVo(hero),
    );
    list.update(supportFriend);
  }
}
