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
    /** An ornament was equipped or taken off: its details close. */
    [DIEventType.DECORATION_CLOSE_INFO]: [];
    [DIEventType.DECORATION_REFINE_REFRESH]: [decorationId: Int64];
    /** An ornament was converted. */
    [DIEventType.DECORATION_SWAP_OK]: [decorationId: Int64];
  }
}

/** Requests for ornaments. The records in the cache are updated by the server's messages. */
export class OrnamentRequests extends ModelBehavior {
  /** @param monsterUniqueId - the hero who puts on the ornament; 0 to take it off */
  async CmdDecorationUpOrDownReqMsg(monsterUniqueId: Int64, decorationId: Int64): Promise<Done> {
    const request = new RequestDecorationUpOrDown({ monsterUniqueId, decorationId });
    if (!(await sendOnce(request))) return undefined;
    DI.DIEvent.dispatchEvent(DIEventType.DECORATION_CLOSE_INFO);
    return true;
  }

  /**
   * Raises the level of an ornament as far as the material suffices.
   *
   * @param deleteDecoration - ornaments to consume
   * @param item - whether to use material from the bag, too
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

  /** Rerolls the refined attributes that aren't locked. The result has to be saved. */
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

  /** Converts an ornament to another kind. */
  async CmdDecorationSwapReqMsg(decorationId: Int64, refId: number): Promise<Done> {
    if (!(await sendOnce(new RequestDecorationSwap({ decorationId, refId })))) return undefined;
    DI.showTipFW('转换成功');
    DI.DIEvent.dispatchEvent(DIEventType.DECORATION_SWAP_OK, decorationId);
    return true;
  }

  /** Requests the total rewards for selling ornaments. */
  CmdDecorationSpiltViewReqMsg(idList: readonly Int64[]): Promise<CmdDecorationSpiltViewRspMsg | undefined> {
    return DI.Net.send(new RequestDecorationSpiltView({ idList: [...idList] }));
  }

  /** Requests the rewards for selling each of these ornaments. */
  CmdDecorationSpiltOneViewReqMsg(
    idList: readonly Int64[],
  ): Promise<CmdDecorationSpiltOneViewRspMsg | undefined> {
    return DI.Net.send(new RequestDecorationSpiltOneView({ idList: [...idList] }));
  }
}
