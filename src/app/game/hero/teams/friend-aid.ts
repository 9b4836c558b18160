import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdGoodsList, CmdMonsterVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import { MutualAidVO } from './mutual-aid-vo';

/** Lists of heroes that can be requested: those of friends, or the player's own. */
export enum AidList {
  ofFriends = 1,
  own = 2,
}

/** `undefined` if the server refuses. */
type Answer<Type> = Promise<Type | undefined>;

/** Requests and limits of a game mode in which friends lend heroes. */
interface AidMode {
  list(type?: AidList): Answer<{ friendSupport: CmdMonsterVO[]; supportFriend: CmdMonsterVO[] }>;
  lend(heroId: Int64): Answer<{ reward?: CmdGoodsList | null }>;
  /** Most servers return all heroes of friends, as the new one may have replaced another. */
  hire(playerId: Int64, heroId: Int64): Answer<{ friendSupport?: CmdMonsterVO[] }>;
  limits(): Pick<MutualAidVO, 'maxSupport' | 'maxDispatch'>;
}

/** Heroes that friends lend each other in a game mode, and the requests for them. */
export class FriendAid extends MutualAidVO {
  constructor(private readonly mode: AidMode) {
    super();
  }

  /**
   * Requests the heroes.
   *
   * @param showsView - whether a screen is waiting to show them
   * @param type - default: both lists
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

  /** Lends one of the player's heroes to his friends. */
  async lend(heroId: Int64): Promise<void> {
    const answer = await this.mode.lend(heroId);
    if (!answer) return;
    this.updateSelectMonster(heroId);
    DI.DIEvent.dispatchEvent(DIEventType.MUTUALAID_FRIEND_UPDATE, this);
    DI.DIEvent.dispatchEvent(DIEventType.MUTUALAID_FRIEND_REFRESH);
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
  }

  /** Borrows a friend's hero. */
  async hire(playerId: Int64, heroId: Int64): Promise<void> {
    const answer = await this.mode.hire(playerId, heroId);
    if (!answer) {
      // The friend may no longer have this hero.
      await this.ask(true, AidList.ofFriends);
      return;
    }
    if (answer.friendSupport) this.setFriendSupport(answer.friendSupport);
    else this.updateFriendSelectMonster(heroId, playerId);
    DI.DIEvent.dispatchEvent(DIEventType.MUTUALAID_FRIEND_UPDATE, this);
  }
}
