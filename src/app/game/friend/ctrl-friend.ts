/*
 * Creates the friends screen and the popup for finding friends, and declares itself in
 * `Controllers` for code that opens them through `DI.CtrlMgr.CtrlFriend`.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { FriendChooseApply } from './friend-choose-apply';
import { FriendMain } from './friend-main';

/** Controller of the friends screens. */
export class CtrlFriend extends CtrlBehavior {
  declare static readonly instance: CtrlFriend;

  readonly FriendMain = this.createUI(FriendMain);
  readonly FriendChooseApply = this.createUI(FriendChooseApply);
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlFriend: CtrlFriend;
  }
}
