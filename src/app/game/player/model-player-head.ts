import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { type ORNAMENT_TYPE, wornFields } from '#app/enum/ornament';
import type { CmdOrnamentInfoRspMsg, CmdOrnamentSetRspMsg } from '#app/generated/messages';
import {
  RequestOrnamentInfo,
  RequestOrnamentLevelUp,
  RequestOrnamentSet,
  RequestPlayerZoneCityAlter,
} from '#app/generated/requests';
import type { RefRow } from '#app/ref/ref-rows';

/** The player's looks (avatars, frames, figures, titles and chat bubbles) and his home city. */
export class ModelPlayerHead extends ModelBehavior {
  declare static readonly instance: ModelPlayerHead;

  /** Figure of the last request. */
  private askedFigure = 0;

  /** Preloads the levels of titles, which affect the heroes' attributes. */
  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    await DI.Ref.preload('ornamentLevelRef');
  }

  /** Returns all looks of a kind as a new array. */
  getTlRefByType(kind: number): RefRow<'ornamentRef'>[] {
    return DI.Ref.RefMgrornamentRef.getTlRef('type', kind);
  }

  /** Returns whether the player owns a look that hasn't expired. */
  isActive(refId: number): boolean {
    const endTime = DI.CacheMgr.getCmdOrnamentVO(refId)?.endTime;
    return endTime === 0 || (endTime ?? 0) > DI.ModelMgr.ModelTime.serverTime;
  }

  /** Returns the look of a kind that the player wears; 0 if there is none. */
  getWorn(kind: ORNAMENT_TYPE): number {
    return Number(DI.CacheMgr.getCmdPlayer()?.[wornFields[kind]] ?? 0);
  }

  /** Puts on a look. */
  CmdOrnamentSetReqMsg(refId: number, type: number): Promise<CmdOrnamentSetRspMsg | undefined> {
    return DI.Net.send(new RequestOrnamentSet({ refId, type }));
  }

  /**
   * Requests the conditions for a figure. Dispatches `PLAYER_STYLE_INFO` unless another figure was requested in the
   * meantime.
   */
  async CmdOrnamentInfoReqMsg(refId: number): Promise<void> {
    this.askedFigure = refId;
    const answer = await DI.Net.send(new RequestOrnamentInfo({ refId }));
    if (answer && this.askedFigure === refId) DI.DIEvent.dispatchEvent(DIEventType.PLAYER_STYLE_INFO, answer);
  }

  /** Upgrades a title by one level. Returns whether that succeeded. */
  async reqOrnamentUp(refId: number): Promise<boolean> {
    return !!(await DI.Net.send(new RequestOrnamentLevelUp({ refId })));
  }

  /** Saves the player's home city. */
  async CmdPlayerZoneCityAlterReqMsg(refId: number): Promise<void> {
    const answer = await DI.Net.send(new RequestPlayerZoneCityAlter({ refId }));
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.PLAYER_CITY_CHANGE);
  }
}

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.PLAYER_STYLE_INFO]: [conditions: CmdOrnamentInfoRspMsg];
    /** The player's home city has changed. */
    [DIEventType.PLAYER_CITY_CHANGE]: [];
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelPlayerHead: ModelPlayerHead;
  }
}
