import type { Screens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import type { LayerOrder } from '#framework/ui/layer-order';

/** An entry of the codex, and those among which the player can leaf. */
interface BookParams {
  data: { monsterRefId: number };
  list: readonly object[];
}

/** Until there is a codex, the tips tell who a hero is. */
function showHeroTips({ data }: BookParams): void {
  DI.CtrlMgr.CtrlBag.showItmeTipsByState({ resId: data.monsterRefId }, '简略');
}

const screens = {
  bookInfo: {
    load: showHeroTips,
    loadAndSetLayer: (_order: LayerOrder, params: BookParams) => showHeroTips(params),
  },
};

export default { CtrlHero: screens };

declare module '../ctrl-hero' {
  interface CtrlHero extends Screens<typeof screens> {}
}
