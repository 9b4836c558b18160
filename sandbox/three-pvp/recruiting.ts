/*
 * Sets up recruiting for teams of three with their store, the function players need to have open,
 * and the pushes that tell members, captains and invited players.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Recruiting } from '#sandbox/parties/recruiting';
import { notifyCaptain, notifyMembers, trioInfo } from './messages';
import { type Trio, trios } from './trios';

export const recruiting = new Recruiting<Trio>({
  parties: trios,
  requiredFunction: eCARD_FUNCTION_TYPE.threeVThree,
  notifyMembers,
  notifyCaptain,
  notifyInvited(player) {
    const teamInfo = recruiting.invitersOf(player).map(trio => trioInfo(player, trio));
    player.push('CmdThreeVThreeInviteBC', { teamInfo });
  },
});
