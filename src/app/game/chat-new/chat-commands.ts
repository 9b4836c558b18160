/*
 * Compares a text with the configured command words and switches on the matching developer tool.
 */
import { DI } from '#app/controller/di';
import { BattleUISystem } from '#app/game/battle/hud/battle-ui-system';
import { settings } from '#app/utils/settings';

const developersBuild = '内网测试服';

/** Runs a chat command of the developers. Returns whether the text was one. */
export function runChatCommand(text: string): boolean {
  const { gm, towers, battleEnd } = settings.chatCommands;
  if (!text) return false;
  if (text === gm) {
    if (DI.ModelMgr.ModelServer.isTestServer) DI.CtrlMgr.CtrlTip.showGM();
    // Counts as a command on other servers too, though nothing opens there.
    return true;
  }
  // Outside this build the other two words are ordinary text.
  if (DI.ModelMgr.ModelPublicData.versionData.name !== developersBuild) return false;
  if (text === towers) Object.assign(DI.ModelMgr.ModelTower, { IN_KEY: true });
  if (text === battleEnd) BattleUISystem.PASS_KEY = true;
  return [towers, battleEnd].includes(text);
}
