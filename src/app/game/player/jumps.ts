/*
 * Handles jumps filed under PlayerChangeName: the id for titles opens the wardrobe at tab 3, and
 * any other id opens the profile with PlayerEditName on it.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE, JumpId } from '#app/enum/function-id';
import type { JumpTargets } from '#app/game/system-task/jump-targets';
import { PlayerEditName } from './player-edit-name';

export default {
  [eCARD_FUNCTION_TYPE.PlayerChangeName]({ id }) {
    const { CtrlPlayer } = DI.CtrlMgr;
    if (id === JumpId.titles) {
      CtrlPlayer.showLayerExteriorMain(3);
      return;
    }
    const profile = CtrlPlayer.playerMain();
    profile.load();
    profile.addPanel(PlayerEditName);
  },
} satisfies JumpTargets;
