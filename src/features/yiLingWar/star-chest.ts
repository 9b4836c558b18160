/*
 * Shows the goods of one chest and a key that opens it, closes the panel or is locked. init works
 * only from the open parameters, and open sends the request through the model, which shows the
 * reward and tells the other layers. The panel isn't redrawn, so it closes itself after success.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdChapterReward } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { List } from '#platform/ui/list';

interface YiLingBoxRewardParam {
  readonly chapter: number;
  /** The player's stars in the chapter, and the number that the chest needs. */
  readonly totalStar: number;
  readonly boxStar: number;
  readonly tlReward: readonly Goods[];
  /** Opened chests of the chapter. */
  readonly tlRewardInfo: readonly CmdChapterReward[];
}

/** Content of a chest for stars. */
export class YiLingWarChapterReward extends GameLayerProxy<YiLingBoxRewardParam> {
  override getUIClass = () => LayerYiLingWarChapterReward;
  override getUrl = () => 'ui://夷陵之战/夷陵之战_关卡奖励';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override GetIsGameLayer = () => true;
  override getHasBackground = () => true;
}

class LayerYiLingWarChapterReward extends GameLayer<YiLingWarChapterReward> {
  override init(chest: YiLingBoxRewardParam): void {
    const { com } = this;
    const { boxStar, totalStar, tlReward, tlRewardInfo } = chest;
    showGoods(com.tm('list', List), tlReward);
    const key = com.tm('btn_sure');
    const isOpened = tlRewardInfo.some(({ star }) => star === boxStar);
    const isEarned = totalStar >= boxStar;
    // With 23 stars, the chest for 20 can be opened, while the one for 30 only offers a key that
    // closes the panel. An opened chest is locked whatever the stars.
    key.text = FW.G_W(isOpened ? '已领取' : isEarned ? '领取' : '确定');
    key.grayed = isOpened;
    key.touchable = !isOpened;
    key.setClick(() => (isEarned ? void this.open(chest) : this.unload()));
  }

  /** Closes only if the server accepts. */
  private async open({ chapter, boxStar }: YiLingBoxRewardParam): Promise<void> {
    const { ModelYiLingWar } = DI.ModelMgr;
    const opened = await this.askOnce(() => ModelYiLingWar.sendYiLingChapterRewardReqMsg(chapter, boxStar));
    // A refused request gives an empty array, so the panel stays open for another try.
    if (opened?.some(({ star }) => star === boxStar)) this.unload();
  }
}
