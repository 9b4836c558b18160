/*
 * Takes a bet and reveals its result in a fixed order: choosing a stake shows the bet button, the
 * stake's index is sent, an animation plays, and only then can a chest be opened. Two fields carry
 * this state: isRolling blocks choosing, closing and opening from the request until the animation
 * ends, and result, once set, keeps the bet button hidden. The reward comes with the server's
 * answer to the bet, so the chest that is tapped has no influence on it.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdXuzhouBattleBettingRspMsg } from '#app/generated/messages';
import { RequestXuzhouBattleBetting } from '#app/generated/requests';
import type { Goods } from '#app/ref/row-shapes';
import { Utils } from '#app/utils/utils';
import { LayerOrder } from '#framework/ui/layer-order';
import { XZ_enent } from '../event-kinds';
import type { MapEvent } from '../model-xu-zhoubattle';
import { valleySetting } from '../settings';
import { showRewardTip } from './question';

/** Betting house: the player places a bet and opens one of three chests. */
export class XZroll extends GameLayerProxy<MapEvent> {
  override getUIClass = () => LayerXZroll;
  override getUrl = () => 'ui://徐州之战/组件_徐州之战_长胜坊';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

const chests = [0, 1, 2];
/** Milliseconds for which the opened chest is shown. */
const openTime = 500;

class LayerXZroll extends GameLayer<XZroll> {
  override readonly tables = ['xuzhouBattleConfigRef'] as const;

  /**
   * Index of the chosen stake, undefined until the first tap. As 0 is a valid choice, roll
   * compares with undefined instead of testing for a truthy value.
   */
  private stake: number | undefined;
  /** From the bet to the end of the animation. */
  private isRolling = false;
  private result: CmdXuzhouBattleBettingRspMsg | undefined;

  private get stakes(): Goods[][] {
    return valleySetting('guessItem');
  }

  override init(): void {
    const { com } = this;
    com.tm('btn_set').visible = false;
    com.tm('btn_set').setClick(() => this.roll());
    this.getCloseBtn()?.setClick(this.close, this);
    // A stake's position in the settings serves as component suffix, as page of its type and as
    // the index sent with the bet. Only its first goods are shown.
    for (const [at, [goods]] of this.stakes.entries()) {
      const stake = com.tm(`com_reward${at}`);
      com.tm(`com_reward${at}.lb_money`).text = Utils.changeNumberToStr(goods.number);
      stake.setSelectedIndex('类型', at);
      stake.setClick(() => this.choose(at));
    }
    for (const at of chests) com.tm(`com_z${at}`).setClick(() => this.open(at));
    this.showChests(false);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.OPEN_FIRST_LAYER, () => {
      // The event is ignored while rolling, so the animation can finish and a chest can still be
      // opened.
      if (!this.isRolling) this.unload();
    });
  }

  /** Can't be closed during the animation. */
  private close(): void {
    if (this.isRolling) DI.showTipFW('动画结束才能关闭');
    else this.unload();
  }

  private choose(stake: number): void {
    if (this.isRolling) {
      DI.showTipFW('动画结束才能关闭');
      return;
    }
    this.stake = stake;
    for (const at of this.stakes.keys()) {
      this.com.tm(`com_reward${at}`).setSelectedPage('select', at === stake);
    }
    // Stakes can still be tapped after the result has come, but the bet button stays hidden then.
    this.com.tm('btn_set').visible = !this.result;
  }

  private showChests(areReady: boolean): void {
    const page = Number(areReady);
    for (const at of chests) {
      this.com.tm(`com_z${at}`).setSelectedIndex('show', page);
      this.com.tm(`com_z${at}`).setSelectedIndex('pz', page);
    }
    this.com.tm('comEff').visible = !areReady;
  }

  private async roll(): Promise<void> {
    const { com, stake: index } = this;
    if (index === undefined || this.isRolling) return;
    const { stageRefId } = this.proxy.initParams;
    com.tm('btn_set').visible = false;
    this.isRolling = true;
    const event = XZ_enent.changlefang;
    const answer = await DI.Net.send(new RequestXuzhouBattleBetting({ stageRefId, event, index }));
    // The server has taken the bet by now, so the map is updated even if this layer is gone.
    if (answer) DI.ModelMgr.ModelXuZhoubattle.refreshEvent(stageRefId, answer.cmdStageEventInfo);
    if (!this.isValid) return;
    if (!answer) {
      // A failed request gives the button back, and the stake stays chosen for another try.
      this.isRolling = false;
      com.tm('btn_set').visible = true;
      return;
    }
    this.result = answer;
    // The reward is the player's even if he leaves without opening a chest.
    this.onClose(() => showRewardTip(answer.reward));
    const cover = com.tm('按钮_空');
    cover.visible = true;
    com
      .tm('comEff')
      .tmt('t0')
      .play({
        onEnd: () => {
          this.showChests(true);
          this.isRolling = false;
          cover.visible = false;
        },
      });
  }

  /** All chests hold the same reward. */
  private open(at: number): void {
    if (!this.result || this.isRolling) return;
    const { multiplier } = this.result;
    const chest = this.com.tm(`com_z${at}`);
    // The page is the hundreds digit less one: 300 gives 3 and page 2, while 1250 gives 12, then 2
    // and page 1.
    chest.setSelectedIndex('赔率', (Math.floor(multiplier / 100) % 10) - 1);
    chest.setSelectedIndex('open', 1);
    this.com.tm('按钮_空').visible = true;
    // The delay keeps the opened chest in view. Closing then shows the reward tip that roll has
    // registered.
    this.toolSet.addDelay(openTime, this.unload, this);
  }
}
