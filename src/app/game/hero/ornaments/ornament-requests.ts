import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type {
  CmdDecorationRefineItem,
  CmdDecorationSpiltOneViewRspMsg,
  CmdDecorationSpiltViewRspMsg,
} from '#app/generated/messages';
import {
  RequestDecorationIntensify,
  RequestDecorationRefine,
  RequestDecorationRefineSave,
  RequestDecorationSpiltOneView,
  RequestDecorationSpiltView,
  RequestDecorationStarUp,
  RequestDecorationSwap,
  RequestDecorationUpOrDown,
} from '#app/generated/requests';
import { type Done, sendOnce } from '#app/net/send-once';
import type { Int64 } from '#framework/proto/int64';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** Somebody has put an ornament on or taken it off: what told about it closes. */
    [DIEventType.DECORATION_CLOSE_INFO]: [];
    [DIEventType.DECORATION_REFINE_REFRESH]: [decorationId: Int64];
    /** An ornament has become another one. */
    [DIEventType.DECORATION_SWAP_OK]: [decorationId: Int64];
  }
}

/** What the server is asked to do with ornaments. Records change by themselves. */
export class OrnamentRequests extends ModelBehavior {
  /** @param monsterUniqueId - who is to wear it; 0 for nobody */
  async CmdDecorationUpOrDownReqMsg(monsterUniqueId: Int64, decorationId: Int64): Promise<Done> {
    const request = new RequestDecorationUpOrDown({ monsterUniqueId, decorationId });
    if (!(await sendOnce(request))) return undefined;
    DI.DIEvent.dispatchEvent(DIEventType.DECORATION_CLOSE_INFO);
    return true;
  }

  /**
   * Raises the level of an ornament as far as the material goes.
   *
   * @param deleteDecoration - other ornaments to be used up
   * @param item - whether the material in the bag is used, too
   */
  async CmdDecorationIntensifyReqMsg(
    decorationId: Int64,
    deleteDecoration: readonly Int64[] = [],
    item = false,
  ): Promise<Done> {
    const request = { decorationId, deleteDecoration: [...deleteDecoration], item };
    return (await sendOnce(new RequestDecorationIntensify(request))) && true;
  }

  async CmdDecorationStarUpReqMsg(decorationId: Int64): Promise<Done> {
    return (await sendOnce(new RequestDecorationStarUp({ decorationId }))) && true;
  }

  /** Rolls new attributes, but for those that are locked. They wait until they are saved. */
  async CmdDecorationRefineReqMsg(
    decorationId: Int64,
    items: readonly CmdDecorationRefineItem[],
  ): Promise<Done> {
    const request = new RequestDecorationRefine({ decorationId, items: [...items] });
    return this.refined(decorationId, await sendOnce(request));
  }

  async CmdDecorationRefineSaveReqMsg(decorationId: Int64): Promise<Done> {
    return this.refined(decorationId, await sendOnce(new RequestDecorationRefineSave({ decorationId })));
  }

  private refined(decorationId: Int64, answer: object | undefined): Done {
    if (!answer) return undefined;
    DI.DIEvent.dispatchEvent(DIEventType.DECORATION_REFINE_REFRESH, decorationId);
    return true;
  }

  /** Makes another kind of it. */
  async CmdDecorationSwapReqMsg(decorationId: Int64, refId: number): Promise<Done> {
    if (!(await sendOnce(new RequestDecorationSwap({ decorationId, refId })))) return undefined;
    DI.showTipFW('转换成功');
    DI.DIEvent.dispatchEvent(DIEventType.DECORATION_SWAP_OK, decorationId);
    return true;
  }

  /** What the player would get for some ornaments, all in all. */
  CmdDecorationSpiltViewReqMsg(idList: readonly Int64[]): Promise<CmdDecorationSpiltViewRspMsg | undefined> {
    return DI.Net.send(new RequestDecorationSpiltView({ idList: [...idList] }));
  }

  /** The same for each of them, in their order. */
  CmdDecorationSpiltOneViewReqMsg(
    idList: readonly Int64[],
  ): Promise<CmdDecorationSpiltOneViewRspMsg | undefined> {
    return DI.Net.send(new RequestDecorationSpiltOneView({ idList: [...idList] }));
  }
}
