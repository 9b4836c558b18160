import type { Screens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import { type SplitKind, SplitProxy } from '#app/game/bag/split-panel';
import { eachAlone } from '#app/game/bag/split-requests';
import { splitResult } from '#app/game/bag/split-result';
import { RequestRuneSplit } from '#app/generated/requests';

const runes: SplitKind = {
  action: '分解',
  name: '天命',
  pieces: () =>
    DI.ModelMgr.ModelRune.Runes.filter(({ hadPutOn, isBeingRefined }) => !hadPutOn && !isBeingRefined).map(
      ({ runeRefId: refId, runeUniqueId: id }) => ({ refId, id }),
    ),
  split: eachAlone(runeUniqueId => new RequestRuneSplit({ runeUniqueId })),
};

class RuneResolve extends SplitProxy {
  static override __cname = 'RuneResolve';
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
