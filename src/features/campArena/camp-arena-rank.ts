import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdPlayerSimpleInfo, CmdRankDataInfo } from '#app/generated/messages';
import { showHead } from '#app/widgets/show-head';
import { showPlace } from '#app/widgets/show-place';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** How the contest before has ended. */
export class CampArenaRank extends GameLayerProxy {
  static override __cname = 'CampArenaRank';

  override getUIClass = () => LayerCampArenaRank;
  override getUrl = () => 'ui://阵营竞技/组件_阵营竞技_排行';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerCampArenaRank extends GameLayer<CampArenaRank> {
  static override __cname = 'LayerCampArenaRank';

  override readonly tables = ['sportsTypeRef'] as const;
  override readonly closesForOthers = true;

  override init(): void {
    this.com.tm('文本_标题').text = FW.G_W(DI.ModelMgr.ModelCampArena.getRefTypeLast().name);
    this.com
      .tm('list', List)
      .initVirtualList(this, (at, row: Component, { info, playerScore }: CmdRankDataInfo) =>
        showRow(row, info, at + 1, playerScore),
      );
  }

  override async enter(): Promise<void> {
    const answer = await DI.ModelMgr.ModelCampArena.requestRank();
    if (!answer || !this.isValid) return;
    this.com.tm('list', List).update(answer.rankInfos);
    const { playerId: id, nickname: name, level, avatarId, avatarFrameId } = DI.CacheMgr.getCmdPlayer()!;
    const info = { id, name, level, avatarRefId: avatarId, avatarFrameRefId: avatarFrameId };
    const own = this.com.tm<Component>('myCom');
    own.setSelectedPage('我的排名', true);
    showRow(own, info, answer.myRank, answer.myScore);
  }
}

type Shown = Pick<CmdPlayerSimpleInfo, 'id' | 'name' | 'level' | 'avatarRefId' | 'avatarFrameRefId'>;

function showRow(row: Component, info: Shown | null, place: number, score: number): void {
  showPlace(row, place, 'text_rank', place > 0 ? String(place) : FW.G_W('未上榜'));
  row.tm('lb_name').text = info?.name ?? '';
  row.tm('lb_score').text = String(score);
  showHead(row.tm('com_head'), info as CmdPlayerSimpleInfo | null);
}
