import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { FormationOpenParam } from '#app/game/hero/formation/formation-open-param';
import { closeIfOpen } from '#app/utils/close-if-open';

interface View {
  onClose(undo: () => void): void;
}

/** Stops listening for the previous call of `lineUpToFight`: there is only one editor. */
let stopWaiting = () => {};

/**
 * Opens the editor for a team and calls back when the player starts the battle. The editor closes with the calling
 * screen.
 *
 * ```ts
 * lineUpToFight(this, { refId: FormationType.main, lockType: true }, () => this.fight());
 * ```
 *
 * @param fight - gets whether the player wants to skip the battle, if the editor offers that
 */
export function lineUpToFight(
  view: View,
  editor: FormationOpenParam,
  fight: (skipsBattle: boolean) => void,
): void {
  const { CtrlMgr, DIEvent } = DI;
  const { heroFormation } = CtrlMgr.CtrlHero;
  const { HERO_FORMATION_CLOSE: wantsToFight, HERO_FORMATION_NORMAL_CLOSE: closed } = DIEventType;
  const caller = {};
  let isWaiting = true;
  const stop = () => {
    isWaiting = false;
    DIEvent.removeEvent(wantsToFight, caller, begin);
    DIEvent.removeEvent(closed, caller, stop);
  };
  const begin = (skipsBattle: boolean) => {
    stop();
    fight(skipsBattle);
  };
  stopWaiting();
  stopWaiting = stop;
  DIEvent.addEvent(wantsToFight, caller, begin);
  DIEvent.addEvent(closed, caller, stop);
  view.onClose(() => {
    if (!isWaiting) return;
    stop();
    closeIfOpen(heroFormation);
  });
  heroFormation.load(editor);
}
