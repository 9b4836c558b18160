/*
 * Shows which friends can escort the player's caravan and sends the request to the chosen one. The
 * layer loads the list once after opening and keeps the player's own power from the answer. Each
 * row then derives its button page from the server's status, that power and the ids asked on this
 * screen. A successful request only adds an id and redraws the rows, without loading the list
 * again. The screen closes by itself when the broadcast of a friend's agreement arrives.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdMonsterVO, CmdSilkFriend } from '#app/generated/messages';
import { RequestSilkFriendList, RequestSilkFriendSelect } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Friends whom the player can ask to escort his caravan. */
export class SilkRoadFriends extends GameLayerProxy {
  override getUIClass = () => LayerSilkRoadFriends;
  override getUrl = () => 'ui://丝绸之路/组件_丝绸之路_运输_好友助阵';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override getHasBackground = () => true;
}

/** Friends with this many times the player's power can't be asked. */
const maxPowerRatio = 1.2;

/** A friend's status in the server's answer. */
enum Status {
  free = 0,
  unavailable = 1,
  escorts = 2,
  asked = 3,
}
/** Pages of a friend's button. */
enum Page {
  ask = 0,
  asked = 1,
  closed = 2,
  escorts = 3,
}

class LayerSilkRoadFriends extends GameLayer<SilkRoadFriends> {
  override readonly closesForOthers = true;

  /**
   * Own power from the server's answer. While it is 0, `pageOf` closes each friend who is neither
   * asked nor escorting.
   */
  private powerSelf = 0;
  /**
   * Ids asked successfully since this layer was created. The loaded rows keep their old status, so
   * this set is what turns their buttons to `asked`.
   */
  private readonly tlSelect = new Set<Int64>();

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, this.renderFriend);
    void this.updateView();
  }

  override enter(): void {
    this.listen(DI.Net, 'CmdSilkFriendAgreeBC', this.unload);
  }

  private async updateView(): Promise<void> {
    const answer = await DI.Net.send(new RequestSilkFriendList());
    // The player can close the screen while the request is under way.
    if (!answer || !this.isValid) return;
    // Must be set before the list is filled, because the rows compare their power with it.
    this.powerSelf = answer.selfPower;
    this.com.setSelectedPage('状态', answer.friend.length > 0);
    this.com.tm('list', List).update(answer.friend);
  }

  private renderFriend(_index: number, row: Component, friend: CmdSilkFriend): void {
    const { info, power = 0, monsters = [] } = friend.info ?? {};
    const { id = 0, name = '', avatarRefId, avatarFrameRefId, level } = info?.info ?? {};
    const heroes = row.tm('list_hero', List);
    heroes.init(undefined, (_at, cell: Component, hero: CmdMonsterVO) =>
      cell.tm('com_hero', ViewHeroItem).updateByVo(hero),
    );
    heroes.update(monsters);
    row.tm('lb_name').text = name;
    row.tm('lb_power').text = `${FW.G_W('战力:')}${BigNum.shortNumNew(power)}`;
    void row.tm('com_head', ViewNewPlayerHeadItem).updateHead2(avatarRefId, avatarFrameRefId, level);
    const page = this.pageOf(id, power, friend.status);
    row.setSelectedIndex('type', page);
    // `asked` and `escorts` stay tappable so that a tap can explain the state in a tip.
    row.tm('btn_select').enabled = page !== Page.closed;
    row.tm('btn_select').setClick(() => this.selectFriend(id, friend.status));
  }

  /**
   * The first match wins, so a friend who was asked or escorts keeps that page however strong he
   * is. With an own power of 1000 the limit is 1200: a friend with 1199 can be asked, one with
   * exactly 1200 can't.
   */
  private pageOf(id: Int64, power: number, status: Status): Page {
    if (status === Status.asked) return Page.asked;
    if (status === Status.escorts) return Page.escorts;
    if (power >= maxPowerRatio * this.powerSelf || status === Status.unavailable) return Page.closed;
    return this.tlSelect.has(id) ? Page.asked : Page.ask;
  }

  private async selectFriend(friendPlayerId: Int64, status: Status): Promise<void> {
    if (status === Status.asked) {
      DI.showTipFW('1分钟内不可重复申请');
    } else if (status === Status.escorts) {
      DI.showTipFW('好友正在护卫');
    } else if (await sendOnce(new RequestSilkFriendSelect({ friendPlayerId }))) {
      // Reached only after the request succeeded. The redraw below calls `pageOf` again, which now
      // finds the id.
      this.tlSelect.add(friendPlayerId);
      if (this.isValid) this.com.tm('list', List).refreshVirtualList();
    }
  }
}
