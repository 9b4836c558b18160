/*
 * Lists the friend support screen for `CtrlGameCopy`, both as a value and as a type.
 */
import type { Screens } from '#app/controller/added-screens';
import { GameCopyFriendMain } from './friend-main';

const screens = { gameCopyFriendMain: GameCopyFriendMain };

export default { CtrlGameCopy: screens };

declare module '..' {
  interface CtrlGameCopy extends Screens<typeof screens> {}
}
