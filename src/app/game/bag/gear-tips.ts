import { DI } from '#app/controller/di';

/**
 * Stands in for the screen of a piece of gear as long as its feature has none: the tips tell what the piece is.
 *
 * @param refIdOf - finds the kind of the piece in what the screen is opened with
 */
export function gearTips<Params>(refIdOf: (params: Params) => number | undefined) {
  return {
    isLoad: false,
    load(params: Params): void {
      const resId = refIdOf(params);
      if (resId) DI.CtrlMgr.CtrlBag.showItmeTipsByState({ resId }, '简略');
    },
    unload(): void {
      DI.CtrlMgr.CtrlBag.hideTiemTips();
    },
  };
}

/** A piece of gear: any of its kind, or one that the player owns by its unique id. */
export interface Gear {
  refId?: number;
  uid?: number;
  /** What the screens of some features take beside that. */
  [more: string]: unknown;
}
