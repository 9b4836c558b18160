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
    /** The smith has begun a piece, or a batch. */
    [DIEventType.LORD_FORGE_START]: [];
    /** He is done with it, whatever has come of it. */
    [DIEventType.LORD_FORGE_END]: [];
    /** What was left of gear that was split. */
    [DIEventType.LORD_SPLIT_REWARD]: [goods: readonly Goods[]];
  }
}

/** What the lord does with a piece: the `operatorType` of the request. */
export enum GearChoice {
  split = 0,
  wear = 1,
}

/** Milliseconds between the lord's choice and what follows it. */
const pause = 1000;

/**
 * The forge. It works on when the mansion's screens are closed. As soon as a piece waits for the lord's choice it rests,
 * and the piece is shown to him:
 *
 * ```ts
 * const { ModelLord } = DI.ModelMgr;
 * ModelLord.autoForge = true; // until there is no ore left, or something goes wrong
 * ModelLord.forgeEquip();
 * ```
 */
export class LordForging extends ModelBehavior {
  override readonly tables = ['compomentConfigRef'] as const;

  /** After each piece the next one is begun by itself. */
  autoForge = false;
  /** From the first blow until the server has told what has come of it. */
  isInForge = false;

  readonly #smith = new Repetition({
    isPossible: () => this.#hasOre(),
    preparation: () => this.#begin(),
    act: () => this.#finish(),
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

  /** Milliseconds that a piece takes. */
  getForgeTime(): number {
    const time = DI.Ref.setting('compomentConfigRef', 'forgeTime');
    return DI.CacheMgr.getCmdLordVO()?.makeAutoInfo?.speedUp ? time / 2 : time;
  }

  /** Gives whether the next piece can be begun. */
  async #finish(): Promise<boolean> {
    const times = DI.CacheMgr.getCmdLordVO()?.makeAutoInfo?.times || 1;
    const isMade = await this.reqMakeEquip(this.autoForge ? times : 1, this.autoForge);
    return isMade && this.autoForge && !DI.ModelMgr.ModelLord.getWaitingEquip();
  }

  /** @param auto - whether the server keeps only what the lord has asked for, and splits all else */
  async reqMakeEquip(times: number, auto: boolean): Promise<boolean> {
    const answer = this.checkEquip()
      ? undefined
      : await DI.Net.send(new RequestCompomentMake({ times, auto }));
    if (!answer) this.autoForge = false;
    // A refusal has ended it already.
    if (this.isInForge) {
      this.isInForge = false;
      DI.DIEvent.dispatchEvent(DIEventType.LORD_FORGE_END);
    }
    if (!answer) return false;
    tellOfRemains(answer.reward);
    this.checkEquip();
    return true;
  }

  // ---- The lord's choice

  /** Shows the lord the first piece that waits for his choice. Gives whether there is one. */
  checkEquip(): boolean {
    const piece = DI.ModelMgr.ModelLord.getWaitingEquip();
    if (piece) void DI.CtrlMgr.getCtrlLord(lord => lord.openLordEquip(piece));
    return !!piece;
  }

  /** @param spilt - whether what he wore in its place is split */
  async reqOperateEquip(
    operatorType: GearChoice,
    id: Int64,
    spilt = false,
  ): Promise<CmdCompomentOperateRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestCompomentOperate({ operatorType, id, spilt }));
    if (!answer) return undefined;
    tellOfRemains(answer.reward);
    this.updateEquip(true);
    return answer;
  }

  /** Goes on with the next piece that waits or, while the smith works by himself, with forging. */
  updateEquip(delay = false): void {
    if (delay) this.toolSet.addDelay(pause, () => this.updateEquip(), this);
    else if (!this.checkEquip() && this.autoForge) this.forgeEquip();
  }

  /** Tells the server what the smith is to keep while he works by himself. */
  async reqSetAutoInfo(info: CmdCompomentMakeAutoInfo): Promise<boolean> {
    return !!(await DI.Net.send(new RequestCompomentMakeAuto({ info })));
  }
}

function tellOfRemains(reward: CmdGoodsList | null): void {
  const goods = DI.ModelMgr.ModelLord.getTlReward(reward?.tlCmdGoods ?? []);
  if (goods.length) DI.DIEvent.dispatchEvent(DIEventType.LORD_SPLIT_REWARD, goods);
}
