import { DI } from '#app/controller/di';
import type { FormationType } from '#app/enum/formation';

/** Lets the player change a team. To fight with it at once there is `lineUpToFight`. */
export function editTeam(refId: FormationType): void {
  DI.CtrlMgr.CtrlHero.heroFormation.load({ refId, lockType: false, lockTypeNoFight: true, banner: 1 });
}
