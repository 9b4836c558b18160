/*
 * Runs the prize wheel: it fills the slots from a table, sends a draw to the server and turns the
 * pointer to the slot that was won. The server decides the prize before the wheel moves, so the
 * spin is presentation. Prizes wait in a field until the spin ends or the panel is released, and
 * both paths end in showWon, which also allows the next draw.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { goodsTables } from '#app/ref/goods-ranges';
import type { Goods } from '#app/ref/row-shapes';
import { fillCell } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import { Tween } from '#platform/ui/tween';
import { carpSetting } from './carp-setting';

/** Prize wheel, paid with blessings. */
export class FishLottery extends GamePanelProxy {
  override getUIClass = () => PanelFishLottery;
  override getUrl = () => 'ui://福利中心/组件_周末锦鲤_锦鲤赐福';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/**
 * Degrees per slot, so a full circle holds 360 / 45 = 8 slots.
 */
const slotAngle = 45;
const turns = 3;

class PanelFishLottery extends GamePanel<FishLottery> {
  override readonly tables = ['weekendCarpConfigRef', 'weekendCarpDrawRef', ...goodsTables()] as const;

  private isSpinning = false;
  /** Prizes that haven't been shown yet. */
  private won: readonly Goods[] = [];

  override init(): void {
    const { com } = this;
    for (const { refId, itemId, amount, level } of DI.Ref.RefMgrweekendCarpDrawRef.getRefAll()) {
      // Rows count from 1 and slots from 0: the row with refId 1 fills com_reward_0.
      const slot = com.tm(`com_reward_${refId - 1}`);
      slot.setSelectedIndex('quality', level);
      fillCell(slot.tm('com_icon'), { refId: itemId, number: amount });
    }
    const [{ refId, number }] = carpSetting('carpDrawCost');
    com.tm('lb_num').text = `${FW.G_W(DI.Ref.getItemNameById(refId))}x${number}`;
    com.tm('btn_lottery').setClick(this.draw, this);
    this.showOwned();
  }

  override release(): void {
    Tween.kill(this);
    // Closing the panel during a spin still presents the prizes that were won.
    this.showWon();
  }

  private showOwned(): void {
    const [{ refId }] = carpSetting('carpDrawCost');
    const owned = BigNum.shortNumNew(DI.ModelMgr.ModelBag.getBagItemNum(refId));
    this.com.tm('lb_own').text = FW.G_W('拥有') + owned;
  }

  private async draw(): Promise<void> {
    const { ModelBag, ModelWelfareCenter } = DI.ModelMgr;
    if (this.isSpinning) {
      DI.showTipFW('抽奖中');
      return;
    }
    if (!ModelBag.checkGoodsEnough(carpSetting('carpDrawCost'))) {
      DI.showTipFW('赐福道具不足');
      return;
    }
    // Set before the request, so a second click during the wait is refused as well.
    this.isSpinning = true;
    const answer = await ModelWelfareCenter.CmdWeekendCarpDrawReqMsg();
    // A failed request gives an empty list. slotOf then finds no slot, and showWon clears the
    // spinning flag.
    this.won = answer?.reward?.tlCmdGoods ?? [];
    if (this.isValid) this.showOwned();
    const slot = slotOf(this.won[0]);
    // The server may have prizes that this client's wheel doesn't show.
    if (slot === undefined || !this.isValid) this.showWon();
    else this.spin(slot);
  }

  private showWon(): void {
    const { won } = this;
    this.isSpinning = false;
    // Cleared before the prizes are shown, so a later call from release doesn't present them
    // twice.
    this.won = [];
    DI.CtrlMgr.CtrlTip.showRewardGet(won);
  }

  private spin(slot: number): void {
    // Slot 2 gives 3 * 360 + 2 * 45 = 1170 degrees: three full turns, then a stop at 90.
    Tween.to(0, turns * 360 + slot * slotAngle, 1, {
      ease: 'sineOut',
      target: this,
      onStep: angle => {
        this.com.tm('img_pointer').rotation = angle;
        // The background jumps from slot to slot while the pointer glides. At 130 degrees it
        // stands at floor(130 / 45) * 45 = 90.
        this.com.tm('img_pointer_bg').rotation = Math.floor((angle % 360) / slotAngle) * slotAngle;
      },
      onEnd: () => this.showWon(),
    });
  }
}

/** Returns the position of a prize on the wheel, clockwise from the top. Starts at 0. */
function slotOf(goods: Goods | undefined): number | undefined {
  const rows = DI.Ref.RefMgrweekendCarpDrawRef.getRefAll();
  // The amount is compared too, so slots with the same item in different amounts are told apart.
  const row = rows.find(({ itemId, amount }) => itemId === goods?.refId && amount === Number(goods.number));
  return row && row.refId - 1;
}
