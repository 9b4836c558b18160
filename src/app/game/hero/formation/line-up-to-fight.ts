import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { FormationOpenParam } from './formation-open-param';

interface View {
  whenLeft(undo: () => void): void;
}

/**
 * Lets the player line up a team. Calls back when he wants to fight with it, if the screen that asked is still there.
 *
 * ```ts
 * lineUpToFight(this, { refId: FormationType.main, lockType: true }, () => this.fight());
 * ```
 */
export function lineUpToFight(view: View, editor: FormationOpenParam, fight: () => void): void {
  const { DIEvent } = DI;
  const { HERO_FORMATION_CLOSE: wantsToFight, HERO_FORMATION_NORMAL_CLOSE: closed } = DIEventType;
  const caller = {};
  const stop = () => {
    DIEvent.removeEvent(wantsToFight, caller, begin);
    DIEvent.removeEvent(closed, caller, stop);
  };
  const begin = () => {
    stop();
    fight();
  };
  DIEvent.addEvent(wantsToFight, caller, begin);
  DIEvent.addEvent(closed, caller, stop);
  view.whenLeft(stop);
  DI.CtrlMgr.CtrlHero.heroFormation.load(editor);
}
