/*
 * Adds the three god war screens to `CtrlGameCopy`: the default export supplies them at run time,
 * and the merged interface declares them for the compiler.
 */
import type { Screens } from '#app/controller/added-screens';
import { GameCopyGodWar } from './god-war';
import { GameCopyGodWarInfo } from './god-war-info';
import { GameCopyGodWarRecord } from './god-war-record';

const screens = {
  gameCopyGodWar: GameCopyGodWar,
  gameCopyGodWarInfo: GameCopyGodWarInfo,
  gameCopyGodWarRecord: GameCopyGodWarRecord,
};

export default { CtrlGameCopy: screens };

declare module '..' {
  interface CtrlGameCopy extends Screens<typeof screens> {}
}
