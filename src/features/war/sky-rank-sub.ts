/*
 * Shows the ladder ranking in a layer: the first three places on a podium, a virtual list of
 * climbers, and the player's own row. On init the row renderer is registered first, then load asks
 * the server and hands the answer to the view. The list and the own row are drawn by the same
 * function, so a change to the row layout affects both.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { CardView } from '#app/enum/card-view';
import type { CmdServerPlayerInfo } from '#app/generated/messages';
import { showAvatar } from '#app/widgets/players/show-avatar';
import { showRank } from '#app/widgets/players/show-rank';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

export class SkyRankSub extends GameLayerProxy {
  override getUIClass = () => LayerSkyRankSubMain;
  override getUrl = () => 'ui://天梯排位/组件_天梯排位_排行榜';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

const podium = [1, 2, 3];

class LayerSkyRankSubMain extends GameLayer<SkyRankSub> {
  override readonly closesForOthers = true;

  override init(): void {
    this.com
      .tm('list', List)
      .initVirtualList(this, (_index, row: Component, climber: CmdServerPlayerInfo) =>
        showClimber(row, climber),
      );
    void this.load();
  }

  private async load(): Promise<void> {
    const answer = await DI.ModelMgr.ModelSky.cmdLadderRankCSReqMsg();
    // The layer may have closed while the request was pending, so this check comes before unload
    // and before com is touched.
    if (!this.isValid) return;
    if (!answer) return this.unload();
    const { com } = this;
    for (const place of podium) {
      // Place 1 reads items[0]. With two climbers, place 3 reads items[2], which is undefined, so
      // basicInfo is undefined too and the placeholder name appears.
      const { basicInfo } = answer.items[place - 1] ?? {};
      com.tm2(`text_playerName${place}`).text = basicInfo?.name ?? FW.G_W('虚位以待');
      showAvatar(com.tm2(`com_head${place}`), basicInfo, true, CardView.ladder);
    }
    com.tm('list', List).update(answer.items);
    if (answer.self) showClimber(com.tm('myCom', Component), answer.self, true);
  }
}

function showClimber(row: Component, climber: CmdServerPlayerInfo, isOwn = false): void {
  const { basicInfo, index, power, serverId } = climber;
  // The page is set for other climbers as well, because a virtual list can draw a new climber into
  // a row used before.
  row.setSelectedPage('我的排名', isOwn);
  showRank(row, index, 'text_rank');
  row.tm('lb_name').text = basicInfo?.name ?? '';
  row.tm('lb_power').text = BigNum.shortNum(power);
  row.tm('lb_server').text = DI.ModelMgr.ModelServer.getServerName(serverId);
  showAvatar(row.tm('com_head'), basicInfo, true, CardView.ladder);
}
