/*
 * Previews a reward and lets the player claim it. The button sends a fuse request without
 * arguments; the screen then waits for `RUNE_COMPOSE_REWARD` before it shows what was won and
 * closes.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { Goods } from '#app/ref/row-shapes';
import { showGoods } from '#app/widgets/goods/show-goods';
import { List } from '#platform/ui/list';

/**
 * The caller supplies the rewards, the text and the state, so the screen looks up nothing itself.
 */
interface RuneLuckyRewardParams {
  rewards: readonly Goods[];
  desc?: string;
  /** Whether the reward can be claimed. */
  open: boolean;
}

/** Preview of the reward for luck collected by fusing. */
export class RuneLuckyReward extends GameLayerProxy<RuneLuckyRewardParams> {
  override getUIClass = () => LayerRuneLuckyReward;
  override getUrl = () => 'ui://装备天命工坊/组件_装备合成奖励';
}

class LayerRuneLuckyReward extends GameLayer<RuneLuckyReward> {
  override readonly closesForOthers = true;

  override init({ rewards, desc = '', open }: RuneLuckyRewardParams): void {
    const { com } = this;
    com.tm('lb_desc').text = desc;
    com.setSelectedPage('可以领取', open);
    showGoods(com.tm('list_reward', List), rewards);
    com.tm('btn_ok').setClick(() => DI.ModelMgr.ModelRune.CmdRuneFuseReqMsg());
  }

  override enter({ rewards }: RuneLuckyRewardParams): void {
    // Shows the goods passed on opening, as the handler takes no data from the event. Until it
    // arrives, the screen stays open.
    this.listen(DI.DIEvent, DIEventType.RUNE_COMPOSE_REWARD, () => {
      DI.CtrlMgr.CtrlTip.showRewardGet(rewards);
      this.unload();
    });
  }
}
