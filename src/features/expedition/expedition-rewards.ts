/*
 * Adds up what a land can give and shows how many of its chests are open. The count comes from the
 * player's progress in `ModelExpediton`, while the total and the goods come from the tables.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { Utils } from '#app/utils/utils';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { List } from '#platform/ui/list';

/** All rewards in the chests of a land. Opens with the land's id. */
export class ExpeditionRewards extends GameLayerProxy<number> {
  override getUIClass = () => LayerExpeditionRewards;
  override getUrl = () => 'ui://将军远征/组件_将军远征_关卡奖励';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerExpeditionRewards extends GameLayer<ExpeditionRewards> {
  override readonly closesForOthers = true;

  override init(stageId: number): void {
    const { ModelExpediton } = DI.ModelMgr;
    const progress = ModelExpediton.playInfo?.stages.find(({ refId }) => refId === stageId);
    // A land without progress counts as 0 opened, so one with five chests shows 0/5.
    const opened = `${progress?.itemBox.length ?? 0}/${ModelExpediton.checkItemBoxNum(stageId)}`;
    this.com.tm('lb_num').text = `${FW.G_W('已开启')} ${opened}`;
    const { reward = [] } = DI.Ref.RefMgrepicStageRef.getRef('refId', stageId) ?? {};
    // The land's own reward and its chests are merged into one list, whether or not a chest is
    // already open.
    const all = Utils.mergeGoods([...reward, ...ModelExpediton.checkItemBoxInfos(stageId)]);
    showGoods(this.com.tm('list', List), all);
  }
}
