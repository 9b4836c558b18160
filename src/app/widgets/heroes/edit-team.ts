import { DI } from '#app/controller/di';
import type { FormationType } from '#app/enum/formation';

/** Opens the editor for a team. To start a battle afterwards, use `lineUpToFight`. */
export function editTeam(refId: FormationType): void {
  DI.CtrlMgr.CtrlHero.heroFormation.load({ refId, lockType: false, lockTypeNoFight: true, banner: 1 });
}
