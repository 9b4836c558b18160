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

/** What the player wears: avatars, frames, figures, titles and chat bubbles; and where he comes from. */
export class ModelPlayerHead extends ModelBehavior {
  declare static readonly instance: ModelPlayerHead;

  /** The figure that was last asked about. */
  private askedFigure = 0;

  /** Heroes are counted with what titles give them. */
  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    await DI.Ref.preload('ornamentLevelRef');
  }

  /** All items of a kind, in a list of the caller's own. */
  getTlRefByType(kind: number): RefRow<'ornamentRef'>[] {
    return DI.Ref.RefMgrornamentRef.getTlRef('type', kind);
  }

  /** Whether the player owns an item now. */
  isActive(refId: number): boolean {
    const endTime = DI.CacheMgr.getCmdOrnamentVO(refId)?.endTime;
    return endTime === 0 || (endTime ?? 0) > DI.ModelMgr.ModelTime.serverTime;
  }

  /** What the player wears of a kind; 0 for nothing. */
  getWorn(kind: ORNAMENT_TYPE): number {
    return Number(DI.CacheMgr.getCmdPlayer()?.[wornFields[kind]] ?? 0);
  }

  /** Puts an item on. */
  CmdOrnamentSetReqMsg(refId: number, type: number): Promise<CmdOrnamentSetRspMsg | undefined> {
    return DI.Net.send(new RequestOrnamentSet({ refId, type }));
  }

  /**
   * Asks what unlocks a figure. The answer comes with `PLAYER_STYLE_INFO`, unless the player has asked about another one
   * meanwhile.
   */
  async CmdOrnamentInfoReqMsg(refId: number): Promise<void> {
    this.askedFigure = refId;
    const answer = await DI.Net.send(new RequestOrnamentInfo({ refId }));
    if (answer && this.askedFigure === refId) DI.DIEvent.dispatchEvent(DIEventType.PLAYER_STYLE_INFO, answer);
  }

  /** Raises a title by a level. Gives whether that worked. */
  async reqOrnamentUp(refId: number): Promise<boolean> {
    return !!(await DI.Net.send(new RequestOrnamentLevelUp({ refId })));
  }

  /** Tells the server which city the player comes from. */
  async CmdPlayerZoneCityAlterReqMsg(refId: number): Promise<void> {
    const answer = await DI.Net.send(new RequestPlayerZoneCityAlter({ refId }));
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.PLAYER_CITY_CHANGE);
  }
}

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.PLAYER_STYLE_INFO]: [conditions: CmdOrnamentInfoRspMsg];
    /** He comes from somewhere else now. */
    [DIEventType.PLAYER_CITY_CHANGE]: [];
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelPlayerHead: ModelPlayerHead;
  }
}
