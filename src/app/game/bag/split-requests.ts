import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';
import type { RequestMsg } from '#framework/proto/request-msg';
import type { SplitKind } from './split-panel';
import { goodsIn, type SplitAnswer } from './split-result';

/** Sends a request that takes gear apart. Returns the goods that the player gets. */
export async function splitBy<Answer extends SplitAnswer>(
  request: RequestMsg<unknown, Answer>,
): Promise<readonly Goods[]> {
  return goodsIn(await DI.Net.send(request));
}

/** Adapts a request that takes a single piece to `SplitKind.split`. */
export function splitOneByOne<Answer extends SplitAnswer>(
  requestFor: (id: Int64) => RequestMsg<unknown, Answer>,
): SplitKind['split'] {
  return async ids => (await Promise.all(ids.map(id => splitBy(requestFor(id))))).flat();
}
