/*
 * Gives the bag controller a screen for splitting runes. The object `runes` tells the shared split
 * panel which runes it may offer and how to split the chosen ones, and a small class binds the
 * two. The module declaration at the end adds the types of the exported members to the controller.
 */
import type { Screens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import { type SplitKind, SplitProxy } from '#app/game/bag/split-panel';
import { splitBy, splitOneByOne } from '#app/game/bag/split-requests';
import { splitResult } from '#app/game/bag/split-result';
import { RequestRuneOneKeySplit, RequestRuneSplit } from '#app/generated/requests';

const alone = splitOneByOne(runeUniqueId => new RequestRuneSplit({ runeUniqueId }));

const splittable = () =>
  DI.ModelMgr.ModelRune.Runes.filter(({ hadPutOn, isBeingRefined }) => !hadPutOn && !isBeingRefined);

const runes: SplitKind = {
  action: '分解',
  name: '天命',
  pieces: () => splittable().map(({ runeRefId: refId, runeUniqueId: id }) => ({ refId, id })),

  /** Complete orders are split with one request, as there may be hundreds of runes. */
  async split(ids) {
    const left = new Set(
      splittable()
        .filter(({ runeUniqueId }) => !ids.includes(runeUniqueId))
        .map(({ order }) => order),
    );
    const chosen = splittable().filter(({ runeUniqueId }) => ids.includes(runeUniqueId));
    // An order is complete if none of its splittable runes stays behind. With runes of orders 3, 3
    // and 5, choosing both 3s leaves {5}, so `quality` is [3] and `others` is empty. Choosing one
    // 3 leaves {3, 5}, so that rune is split by its id.
    const quality = [...new Set(chosen.map(({ order }) => order))].filter(order => !left.has(order));
    const others = chosen.filter(({ order }) => left.has(order)).map(({ runeUniqueId }) => runeUniqueId);
    const goods = quality.length ? await splitBy(new RequestRuneOneKeySplit({ quality })) : [];
    return [...goods, ...(await alone(others))];
  },
};

class RuneResolve extends SplitProxy {
  override readonly kind = runes;
}

const screens = {
  RuneResolve,
  showRuneResolve: () => DI.CtrlMgr.CtrlBag.RuneResolve.load(),
  showRuneResolveInfo: splitResult.load,
};

export default { CtrlBag: screens };

declare module '#app/game/bag/ctrl-bag' {
  interface CtrlBag extends Screens<typeof screens> {}
}
