import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdGoodsList, CmdMonsterVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import { MutualAidVO } from './mutual-aid-vo';

/** Whom a list of heroes shows: those of friends, or the player's own. */
export enum AidList {
  ofFriends = 1,
  own = 2,
}

/** Nothing where the server refuses. */
type Answer<Type> = Promise<Type | undefined>;

/** How a mode asks its server, and what it allows. */
interface AidMode {
  list(type?: AidList): Answer<{ friendSupport: CmdMonsterVO[]; supportFriend: CmdMonsterVO[] }>;
  lend(heroId: Int64): Answer<{ reward?: CmdGoodsList | null }>;
  /** Most servers tell of all heroes of friends then: the new one may have taken another's place. */
  hire(playerId: Int64, heroId: Int64): Answer<{ friendSupport?: CmdMonsterVO[] }>;
  limits(): Pick<MutualAidVO, 'maxSupport' | 'maxDispatch'>;
}

/** The heroes that friends lend each other in one mode, and how they do it. */
export class FriendAid extends MutualAidVO {
  constructor(private readonly mode: AidMode) {
    super();
  }

  /**
   * Asks who is there.
   *
   * @param showsView - a screen waits for it
   * @param type - nothing for both lists
   */
  async ask(showsView: boolean, type?: AidList): Promise<void> {
    const answer = await this.mode.list(type);
    if (!answer) return;
    if (type !== AidList.own) this.setFriendSupport(answer.friendSupport);
    if (type !== AidList.ofFriends) this.setSupportFriend(answer.supportFriend);
    Object.assign(this, this.mode.limits());
    if (showsView) DI.DIEvent.dispatchEvent(DIEventType.MUTUALAID_FRIEND_INFO, this);
    DI.DIEvent.dispatchEvent(DIEventType.MUTUALAID_FRIEND_REFRESH);
  }

  /** The player lends one of his heroes to his friends. */
  async lend(heroId: Int64): Promise<void> {
    const answer = await this.mode.lend(heroId);
    if (!answer) return;
    this.updateSelectMonster(heroId);
    DI.DIEvent.dispatchEvent(DIEventType.MUTUALAID_FRIEND_UPDATE, this);
    DI.DIEvent.dispatchEvent(DIEventType.MUTUALAID_FRIEND_REFRESH);
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
  }

  /** A friend's hero joins the player. */
  async hire(playerId: Int64, heroId: Int64): Promise<void> {
    const answer = await this.mode.hire(playerId, heroId);
    if (!answer) {
      // His friend may have parted with him.
      await this.ask(true, AidList.ofFriends);
      return;
    }
    if (answer.friendSupport) this.setFriendSupport(answer.friendSupport);
    else this.updateFriendSelectMonster(heroId, playerId);
    DI.DIEvent.dispatchEvent(DIEventType.MUTUALAID_FRIEND_UPDATE, this);
  }
}
