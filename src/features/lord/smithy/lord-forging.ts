import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type {
  CmdCompomentMakeAutoInfo,
  CmdCompomentOperateRspMsg,
  CmdGoodsList,
} from '#app/generated/messages';
import {
  RequestCompomentMake,
  RequestCompomentMakeAuto,
  RequestCompomentOperate,
} from '#app/generated/requests';
import type { Goods } from '#app/ref/row-shapes';
import { Repetition } from '#app/utils/repetition';
import type { Int64 } from '#framework/proto/int64';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** Forging of a piece or batch has started. */
    [DIEventType.LORD_FORGE_START]: [];
    /** Forging has ended, with or without success. */
    [DIEventType.LORD_FORGE_END]: [];
    /** Gear was split into these goods. */
    [DIEventType.LORD_SPLIT_REWARD]: [goods: readonly Goods[]];
  }
}

/** Decision on a piece. Sent as `operatorType`. */
export enum GearChoice {
  split = 0,
  wear = 1,
}

/** Milliseconds between the player's decision and the next piece. */
const decisionDelay = 1000;

/**
 * The forge. It keeps running while the mansion's screens are closed. It pauses and opens a dialog when the player has
 * to decide on a piece.
 *
 * ```ts
 * const { ModelLord } = DI.ModelMgr;
 * ModelLord.autoForge = true; // until there is no ore left, or a request fails
 * ModelLord.forgeEquip();
 * ```
 */
export class LordForging extends ModelBehavior {
  override readonly tables = ['compomentConfigRef'] as const;

  /** Whether the next piece starts by itself. */
  autoForge = false;
  /** True from the start of a piece until the server's answer. */
  isInForge = false;

  readonly #smith = new Repetition({
    isPossible: () => this.#hasOre(),
    preparationTime: () => this.#begin(),
    request: () => this.#finish(),
  });

  override async exit(): Promise<void> {
    await super.exit();
    this.#smith.stop();
    this.autoForge = false;
    this.isInForge = false;
  }

  // ---- Forging

  forgeEquip(): void {
    if (this.checkEquip()) return;
    if (this.#smith.isRunning) this.log('正在锻造中，请稍后');
    else this.#smith.start();
  }

  #hasOre(): boolean {
    const price = DI.Ref.setting('compomentConfigRef', 'makeConsume');
    if (DI.ModelMgr.ModelBag.checkGoodsEnough(price)) return true;
    DI.showTipFW('打造消耗不足');
    this.autoForge = false;
    return false;
  }

  #begin(): number {
    this.isInForge = true;
    DI.DIEvent.dispatchEvent(DIEventType.LORD_FORGE_START);
    return this.getForgeTime();
  }

  /** Milliseconds that forging takes. */
  getForgeTime(): number {
    const time = DI.Ref.setting('compomentConfigRef', 'forgeTime');
    return DI.CacheMgr.getCmdLordVO()?.makeAutoInfo?.speedUp ? time / 2 : time;
  }

  /** Returns whether the next piece can start. */
  async #finish(): Promise<boolean> {
    const times = DI.CacheMgr.getCmdLordVO()?.makeAutoInfo?.times || 1;
    const isMade = await this.reqMakeEquip(this.autoForge ? times : 1, this.autoForge);
    return isMade && this.autoForge && !DI.ModelMgr.ModelLord.getPendingEquip();
  }

  /** @param auto - whether the server splits all pieces that don't match the auto forging settings */
  async reqMakeEquip(times: number, auto: boolean): Promise<boolean> {
    const answer = this.checkEquip()
      ? undefined
      : await DI.Net.send(new RequestCompomentMake({ times, auto }));
    if (!answer) this.autoForge = false;
    // A refused request has reset the flag already, in `receive-batch.ts`.
    if (this.isInForge) {
      this.isInForge = false;
      DI.DIEvent.dispatchEvent(DIEventType.LORD_FORGE_END);
    }
    if (!answer) return false;
    sendSplitReward(answer.reward);
    this.checkEquip();
    return true;
  }

  // ---- The player's decision

  /** Asks the player about the first undecided piece. Returns whether there is one. */
  checkEquip(): boolean {
    const piece = DI.ModelMgr.ModelLord.getPendingEquip();
    if (piece) void DI.CtrlMgr.getCtrlLord(lord => lord.openLordEquip(piece));
    return !!piece;
  }

  /** @param spilt - whether the replaced piece is split */
  async reqOperateEquip(
    operatorType: GearChoice,
    id: Int64,
    spilt = false,
  ): Promise<CmdCompomentOperateRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestCompomentOperate({ operatorType, id, spilt }));
    if (!answer) return undefined;
    sendSplitReward(answer.reward);
    this.updateEquip(true);
    return answer;
  }

  /** Asks about the next undecided piece. Without one, continues auto forging. */
  updateEquip(delay = false): void {
    if (delay) this.toolSet.addDelay(decisionDelay, () => this.updateEquip(), this);
    else if (!this.checkEquip() && this.autoForge) this.forgeEquip();
  }

  /** Saves the settings of auto forging. */
  async reqSetAutoInfo(info: CmdCompomentMakeAutoInfo): Promise<boolean> {
    return !!(await DI.Net.send(new RequestCompomentMakeAuto({ info })));
  }
}

function sendSplitReward(reward: CmdGoodsList | null): void {
  const goods = DI.ModelMgr.ModelLord.getTlReward(reward?.tlCmdGoods ?? []);
  if (goods.length) DI.DIEvent.dispatchEvent(DIEventType.LORD_SPLIT_REWARD, goods);
}
