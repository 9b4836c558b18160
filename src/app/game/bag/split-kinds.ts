/*
 * Describes, for each kind of gear, which pieces can be taken apart, sold or reset, and which
 * request does it. `pieces` reads the cache on every call and leaves out gear in use. `split`
 * sends the ids to the server and resolves to the goods from the answers. Some requests take all
 * ids at once; the others go through `eachAlone`, which sends one request per piece.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import {
  RequestAssistantMonsterSplit,
  RequestDecorationSpilt,
  RequestGemstoneResolve,
  RequestPreciousBeadResolve,
  RequestRuneSplit,
  RequestSkyBookPloyReset,
  RequestSkyBookPloySplit,
} from '#app/generated/requests';
import type { Goods } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';
import type { RequestMsg } from '#framework/proto/request-msg';
import type { Piece, SplitKind } from './split-panel';
import { goodsIn, type SplitAnswer } from './split-result';

/**
 * Runs while the module loads, before the line that defines `eachAlone`. This works because
 * function declarations are hoisted; a `const` arrow function would throw here.
 */
const splitGems = eachAlone(gemstoneUniqueId => new RequestGemstoneResolve({ gemstoneUniqueId }));

export const gems: SplitKind = {
  action: '分解',
  name: '宝石',
  pieces: () =>
    DI.CacheMgr.getTlCmdGemstoneVO()
      .filter(({ monsterUniqueId }) => !monsterUniqueId)
      .map(gem => ({ refId: gem.gemstoneRefId, id: gem.gemstoneUniqueId })),
  async split(ids) {
    // The event must wait for all answers, as listeners such as the gem tips close on it. If a
    // request fails, the event isn't sent.
    const goods = await splitGems(ids);
    DI.DIEvent.dispatchEvent(DIEventType.GEM_SPLIT_CB);
    return goods;
  },
};

export const ornaments: SplitKind = {
  action: '出售',
  name: '灵饰',
  // No mapping is needed, as these records already have the `refId` and `id` of a `Piece`.
  pieces: () => DI.CacheMgr.getTlCmdDecorationVO().filter(({ monsterUniqueId }) => !monsterUniqueId),
  split: idList => splitBy(new RequestDecorationSpilt({ idList })),
};

export const viceGenerals: SplitKind = {
  action: '分解',
  name: '副将',
  pieces: () =>
    DI.CacheMgr.getTlCmdAssistantMonsterVO()
      .filter(({ monsterUniqueId }) => !monsterUniqueId)
      .map(general => ({ refId: general.assistantMonsterRefId, id: general.assistantMonsterUniqueId })),
  split: assistantMonsterUniqueId => splitBy(new RequestAssistantMonsterSplit({ assistantMonsterUniqueId })),
};

export const stratagems: SplitKind = {
  action: '分解',
  name: '奇策',
  pieces: freeStratagems,
  split: eachAlone(ployUniqueId => new RequestSkyBookPloySplit({ ployUniqueId })),
};

/**
 * Offers the same pieces as `stratagems`; the verb and the request differ.
 */
export const grownStratagems: SplitKind = {
  action: '重置',
  name: '奇策',
  pieces: freeStratagems,
  split: eachAlone(ployUniqueId => new RequestSkyBookPloyReset({ ployUniqueId })),
};

export const beads: SplitKind = {
  action: '分解',
  name: '宝珠',
  pieces: () =>
    DI.CacheMgr.getTlCmdPreciousBeadVO()
      .filter(({ slot, lock }) => slot === 0 && !lock)
      .map(bead => ({ refId: bead.beadRefId, id: bead.beadUniqueId })),
  split: eachAlone(beadUniqueId => new RequestPreciousBeadResolve({ beadUniqueId })),
};

export const runes: SplitKind = {
  action: '分解',
  name: '天命',
  // The id is an object here. Testing the object itself would also leave out runes whose id has
  // the value 0.
  pieces: () =>
    DI.CacheMgr.getTlCmdRuneVO()
      .filter(({ monsterUniqueId }) => !monsterUniqueId?.value)
      .map(rune => ({ refId: rune.runeRefId, id: rune.runeUniqueId })),
  split: eachAlone(runeUniqueId => new RequestRuneSplit({ runeUniqueId })),
};

function freeStratagems(): readonly Piece[] {
  return DI.CacheMgr.getTlCmdSkyBookPloyVO()
    .filter(({ use }) => !use)
    .map(({ refId, uniqueId }) => ({ refId, id: uniqueId }));
}

/** For requests that take one piece each. */
function eachAlone<Answer extends SplitAnswer>(
  requestFor: (id: Int64) => RequestMsg<unknown, Answer>,
): SplitKind['split'] {
  // Sends all requests at once. Goods keep the order of the ids: answers with [a] and [b, c] give
  // [a, b, c]. Without ids nothing is sent and the result is empty.
  return async ids => (await Promise.all(ids.map(id => splitBy(requestFor(id))))).flat();
}

async function splitBy<Answer extends SplitAnswer>(
  request: RequestMsg<unknown, Answer>,
): Promise<readonly Goods[]> {
  return goodsIn(await DI.Net.send(request));
}
