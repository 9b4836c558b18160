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
    /** Voyages have changed. `state` is their new state if the player caused the change. */
    [DIEventType.VOYAGE_INFO_UPDATE]: [state?: TaskState];
  }
}

// Keys in local storage, shared by all players on the device.
export const quickKey = 'stageMeetingSelectQuick';
const vipKey = 'lastVIP';
/** Stored instead of a VIP level after automatic voyages were turned on. Higher than any level. */
const isSwitchedOn = '99999';

/** Id of the event with a discount on voyages, among those of the welfare center. */
export const cheapVoyages = 11;

const { PURPLE, ORANGE, RED } = VoyageQualityType;
/** Qualities that can start automatically. */
export const autoQualities: readonly number[] = [PURPLE, ORANGE, RED];

/** The player's voyages, and the heroes who are on them. */
export class Voyages extends ModelBehavior {
  /** VIP level that unlocks automatic voyages. */
  readonly autoMeetTaskVIP = 4;

  /** Whether the discount event is running. */
  isOpenSkyActivity = false;

  #voyages: readonly CmdVoyageVO[] = [];
  #refreshCount = 0;
  #away: readonly Int64[] = [];
  /** Heroes by voyage while the request to start it is pending. */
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

  // ---- Known voyages

  getTlCmdVoyageVO(): readonly CmdVoyageVO[] {
    return this.#voyages;
  }

  /** Returns the number of refreshes today. */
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

  /** Applies the discount of the event, if it is running. The result isn't rounded. */
  taskMeetLostNum(price: number): number {
    if (!this.isOpenSkyActivity) return price;
    const discount = DI.Ref.RefMgrproudGiftTaskRef.getRef('type', cheapVoyages)?.effect[0]?.number ?? 0;
    return price - (price * discount) / 1000;
  }

  // ---- Requests. They resolve to `undefined` if the server refuses.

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

  /** Sends heroes on a voyage. Does nothing while another request for it is pending. */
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

  /** Claims the rewards of voyages. Pays to complete those that are still running. */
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

  // ---- Automatic voyages

  /** Qualities that the player has selected. */
  get tlAutoTaskType(): readonly number[] {
    return this.#autoTypes.sort((a, b) => a - b);
  }

  addAutoTaskType(quality: number): void {
    if (!this.#autoTypes.includes(quality)) this.#autoTypes.push(quality);
  }

  popAutoTaskType(quality: number): void {
    this.#autoTypes = this.#autoTypes.filter(other => other !== quality);
  }

  /** Saves the qualities on the server. Returns whether that succeeded. */
  async sendCmdVoyageAutoAcceptReqMsg(qualityType: readonly number[]): Promise<boolean> {
    const answer = await DI.Net.send(new RequestVoyageAutoAccept({ qualityType: [...qualityType] }));
    if (answer) this.#autoTypes = answer.qualityType;
    return !!answer;
  }

  /** Turns on automatic voyages when the player reaches the required VIP level, once for each device. */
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
