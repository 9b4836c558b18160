import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import type { CmdGoodsList } from '#app/generated/messages';
import {
  RequestCatillaIntensify,
  RequestCatillaRefine,
  RequestCatillaRefineSave,
  RequestCatillaReset,
  RequestCatillaResetView,
  RequestCatillaSpilt,
  RequestCatillaSpiltView,
  RequestCatillaUpOrDown,
} from '#app/generated/requests';
import type { Done } from '#app/net/send-once';
import type { Goods } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';

/** Requests about tallies. The cache receives the changed records separately. */
export class TallyRequests extends ModelBehavior {
  /** @param monsterUniqueId - hero who puts the tally on; 0 takes it off */
  async reqCatillaUpOrDown(catillaId: Int64, monsterUniqueId: Int64 = 0): Promise<Done> {
    return (await DI.Net.send(new RequestCatillaUpOrDown({ catillaId, monsterUniqueId }))) && true;
  }

  async reqCatillaIntensify(catillaId: Int64): Promise<Done> {
    return (await DI.Net.send(new RequestCatillaIntensify({ catillaId }))) && true;
  }

  /** Rerolls the random attributes. The new ones are only used once `reqCatillaRefineSaveReqMsg` accepts them. */
  async reqCatillaRefine(catillaId: Int64): Promise<Done> {
    return (await DI.Net.send(new RequestCatillaRefine({ catillaId }))) && true;
  }

  async reqCatillaRefineSaveReqMsg(catillaId: Int64, save = true): Promise<Done> {
    return (await DI.Net.send(new RequestCatillaRefineSave({ catillaId, save }))) && true;
  }

  // ---- Reset and dismantling. `View` requests only preview what the player gets back.

  async reqCatillaResetViewReqMsg(idList: Int64[]): Promise<Goods[] | undefined> {
    return joined((await DI.Net.send(new RequestCatillaResetView({ idList })))?.rewards);
  }

  async reqCatillaResetReqMsg(idList: Int64[]): Promise<readonly Goods[] | undefined> {
    return (await DI.Net.send(new RequestCatillaReset({ idList })))?.reward?.tlCmdGoods;
  }

  async reqCatillaSpiltViewReqMsg(idList: Int64[]): Promise<Goods[] | undefined> {
    return joined((await DI.Net.send(new RequestCatillaSpiltView({ idList })))?.rewards);
  }

  async reqCatillaSplitReqMsg(idList: Int64[]): Promise<readonly Goods[] | undefined> {
    return (await DI.Net.send(new RequestCatillaSpilt({ idList })))?.reward?.tlCmdGoods;
  }
}

function joined(lists: readonly CmdGoodsList[] | undefined): Goods[] | undefined {
  return lists?.flatMap(({ tlCmdGoods }) => tlCmdGoods);
}
