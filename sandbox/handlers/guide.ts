import { playerState } from '../feature-state';
import type { Player } from '../player';
import { handlers } from '../rules';

const guide = playerState('guide', () => ({ isPassed: false }));

export function isGuidePassed(player: Player): boolean {
  return guide(player).isPassed;
}

export default handlers({
  // The progress rides along with the request and is kept already.
  CmdGuideSaveReqMsg() {},

  CmdGuidePassReqMsg(player) {
    guide(player).isPassed = true;
  },
});
