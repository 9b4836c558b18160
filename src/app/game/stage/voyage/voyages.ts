import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskState } from '#app/enum/task';
import { VoyageQualityType } from '#app/generated/enums';
import type {
  CmdVoyageAcceptedRspMsg,
  CmdVoyageInfoRspMsg,
  CmdVoyageRefreshRspMsg,
  CmdVoyageTakeRewardRspMsg,
  CmdVoyageVO,
} from '#app/generated/messages';
import {
  RequestVoyageAccepted,
  RequestVoyageAutoAccept,
  RequestVoyageInfo,
  RequestVoyageRefresh,
  RequestVoyageTakeReward,
} from '#app/generated/requests';
import { EngineMain } from '#engine/engine-main';
import type { Int64 } from '#framework/proto/int64';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** What the voyages that have changed are now, where the player has done something. */
    [DIEventType.VOYAGE_INFO_UPDATE]: [state?: TaskState];
  }
}

// Kept on the device, whoever plays there.
export const quickKey = 'stageMeetingSelectQuick';
const vipKey = 'lastVIP';
/** Stands in for a VIP level once voyages begin by themselves: no level is above it. */
const isSwitchedOn = '99999';

/** The event that makes voyages cheaper, among those of the welfare centre. */
export const cheapVoyages = 11;

const { PURPLE, ORANGE, RED } = VoyageQualityType;
/** Those that can begin by themselves. */
export const autoQualities: readonly number[] = [PURPLE, ORANGE, RED];

/** The voyages on which the player's heroes can be sent, and who is away. */
export class Voyages extends ModelBehavior {
  /** From this VIP level on voyages can begin by themselves. */
  readonly autoMeetTaskVIP = 4;

  /** Whether an event makes them cheaper. */
  isOpenSkyActivity = false;

  #voyages: readonly CmdVoyageVO[] = [];
  #refreshCount = 0;
  #away: readonly Int64[] = [];
  /** Heroes who are being sent, by the voyage: the server has not said yes yet. */
  readonly #leaving = new Map<Int64, readonly Int64[]>();
  #autoTypes: number[] = [];
  #isSwitchingOn = false;

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.listen(DI.CacheMgr.updated, 'CmdPlayerVO', this.onCmdPlayerVOUpdate);
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.#voyages = [];
    this.#refreshCount = 0;
    this.#away = [];
    this.#autoTypes = [];
  }

  // ---- What is known

  getTlCmdVoyageVO(): readonly CmdVoyageVO[] {
    return this.#voyages;
  }

  /** How often the player has refreshed them today. */
  getVoyageRefreshCount(): number {
    return this.#refreshCount;
  }

  getTlVoyageMonsters(): Int64[] {
    return [...this.#away, ...[...this.#leaving.values()].flat()];
  }

  changeCmdVoyageVOState(ids: readonly Int64[], state: TaskState): void {
    for (const voyage of this.#voyages) if (ids.includes(voyage.id)) voyage.state = state;
  }

  deleteCmdVoyageVOById(ids: readonly Int64[]): void {
    this.#voyages = this.#voyages.filter(({ id }) => !ids.includes(id));
  }

  /** What a voyage costs while an event makes them cheaper. It is not rounded. */
  taskMeetLostNum(price: number): number {
    if (!this.isOpenSkyActivity) return price;
    const discount = DI.Ref.RefMgrproudGiftTaskRef.getRef('type', cheapVoyages)?.effect[0]?.number ?? 0;
    return price - (price * discount) / 1000;
  }

  // ---- What is asked of the server. Nothing comes back when it refuses.

  async requestCmdVoyageInfo(): Promise<CmdVoyageInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestVoyageInfo());
    if (!answer) return undefined;
    this.#takeBoard(answer);
    this.#autoTypes = answer.qualityType;
    return answer;
  }

  async requestCmdVoyageRefresh(): Promise<CmdVoyageRefreshRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestVoyageRefresh());
    if (answer) this.#takeBoard(answer);
    return answer;
  }

  /** Sends heroes on a voyage, unless others are being sent there already. */
  async requestCmdVoyageAccepted(
    id: Int64,
    monsterId: readonly Int64[],
  ): Promise<CmdVoyageAcceptedRspMsg | undefined> {
    if (this.#leaving.has(id)) return undefined;
    this.#leaving.set(id, monsterId);
    const answer = await DI.Net.send(new RequestVoyageAccepted({ id, monsterId: [...monsterId] }));
    this.#leaving.delete(id);
    if (!answer) return undefined;
    this.#voyages = answer.info;
    this.#away = answer.voyageMonsters;
    DI.DIEvent.dispatchEvent(DIEventType.VOYAGE_INFO_UPDATE, TaskState.Accepted);
    return answer;
  }

  /** Takes the rewards of voyages. One that is still on its way is paid for, so that it ends at once. */
  async requestCmdVoyageTakeReward(ids: readonly Int64[]): Promise<CmdVoyageTakeRewardRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestVoyageTakeReward({ id: [...ids] }));
    if (!answer) return undefined;
    this.changeCmdVoyageVOState(answer.id, TaskState.Finished);
    this.#away = answer.voyageMonsters;
    DI.DIEvent.dispatchEvent(DIEventType.VOYAGE_INFO_UPDATE, TaskState.Finished);
    return answer;
  }

  #takeBoard({ info, refreshCount, voyageMonsters }: CmdVoyageRefreshRspMsg): void {
    this.#voyages = info;
    this.#refreshCount = refreshCount;
    this.#away = voyageMonsters;
    DI.DIEvent.dispatchEvent(DIEventType.VOYAGE_INFO_UPDATE);
  }

  // ---- Voyages that begin by themselves

  /** The qualities of which the player wants that. */
  get tlAutoTaskType(): readonly number[] {
    return this.#autoTypes.sort((a, b) => a - b);
  }

  addAutoTaskType(quality: number): void {
    if (!this.#autoTypes.includes(quality)) this.#autoTypes.push(quality);
  }

  popAutoTaskType(quality: number): void {
    this.#autoTypes = this.#autoTypes.filter(other => other !== quality);
  }

  /** Gives whether the server has taken them. */
  async sendCmdVoyageAutoAcceptReqMsg(qualityType: readonly number[]): Promise<boolean> {
    const answer = await DI.Net.send(new RequestVoyageAutoAccept({ qualityType: [...qualityType] }));
    if (answer) this.#autoTypes = answer.qualityType;
    return !!answer;
  }

  /** Switches them on as soon as the player's VIP level allows it, once on each device. */
  async onCmdPlayerVOUpdate(): Promise<void> {
    const { vipLevel = 0 } = DI.CacheMgr.getCmdPlayer() ?? {};
    const known = EngineMain.readLocalStorage(vipKey);
    if (vipLevel < this.autoMeetTaskVIP || vipLevel <= Number(known ?? 0)) {
      if (!known) EngineMain.saveLocalStorage(vipKey, String(vipLevel));
      return;
    }
    if (this.#isSwitchingOn) return;
    this.#isSwitchingOn = true;
    const isOn = await this.sendCmdVoyageAutoAcceptReqMsg(autoQualities);
    this.#isSwitchingOn = false;
    if (!isOn) return;
    EngineMain.saveLocalStorage(vipKey, isSwitchedOn);
    EngineMain.saveLocalStorage(quickKey, 'true');
  }
}
