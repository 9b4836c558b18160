import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { ownerOfGuests } from '#app/game/hero/hero-order';
import { MutualAidVO } from '#app/game/hero/mutual-aid-vo';
import type { CmdEpicMonsterInfo, CmdEpicPlayerMonsterRspMsg, CmdMonsterVO } from '#app/generated/messages';
import {
  RequestEpicSupportDispatch,
  RequestEpicSupportList,
  RequestEpicSupportSelect,
} from '#app/generated/requests';
import type { Int64 } from '#framework/proto/int64';

/** Heroes of friends, as a list of heroes is asked for. */
const ofFriends = 1;

const setting = (key: string): number => DI.Ref.RefMgrexpeditionConfigRef.getRef('key', key)?.value ?? 0;

/** Who fights on the journey, and what is left of him. */
export class JourneyHeroes extends ModelBehavior {
  static override __cname = 'JourneyHeroes';

  // The limits of lending are those of the solo ride.
  override readonly tables = ['epicConfigRef', 'expeditionConfigRef'] as const;

  heroInfos: CmdEpicMonsterInfo[] = [];
  /** The same by the heroes' own ids. */
  map: Record<Int64, CmdEpicMonsterInfo> = {};
  /** Whether the next list of lent heroes is for a screen that waits for it. */
  _showView = true;

  #aid: MutualAidVO | undefined;

  get mutualAidVO(): MutualAidVO {
    this.#aid ??= new MutualAidVO();
    return this.#aid;
  }

  getMapById(heroId: Int64): CmdEpicMonsterInfo | undefined {
    return this.map[heroId];
  }

  keepHeroStates({ info, friendSupport }: CmdEpicPlayerMonsterRspMsg): void {
    this.heroInfos = info;
    if (info.length) this.map = Object.fromEntries(info.map(state => [state.monsterUniqueId, state]));
    this.changeFriendSupport(friendSupport);
    this.mutualAidVO.maxSupport = setting('expeditionMaxSupport');
    this.mutualAidVO.maxDispatch = setting('expeditionMaxDispatch');
  }

  changeFriendSupport(heroes: CmdMonsterVO[]): void {
    const ownId = DI.CacheMgr.getCmdPlayer()?.playerId;
    for (const hero of heroes) if (hero.playerId === ownId) hero.playerId = ownerOfGuests;
    this.mutualAidVO.setFriendSupport(heroes);
  }

  // ---- Friends

  /**
   * @param showView - a screen waits for the list
   * @param type - 1 for the heroes of friends, another one for the player's own, nothing for both
   */
  async CmdEpicSupportListReqMsg(showView = true, type?: number): Promise<void> {
    this._showView = showView;
    const answer = await DI.Net.send(new RequestEpicSupportList({ type }));
    if (!answer) return;
    if (!type || type === ofFriends) this.changeFriendSupport(answer.friendSupport);
    if (type !== ofFriends) this.mutualAidVO.setSupportFriend(answer.supportFriend);
    if (this._showView) DI.DIEvent.dispatchEvent(DIEventType.MUTUALAID_FRIEND_INFO, this.mutualAidVO);
    DI.DIEvent.dispatchEvent(DIEventType.MUTUALAID_FRIEND_REFRESH);
  }

  /** The player lends one of his heroes to his friends. */
  async CmdEpicSupportDispatchReqMsg(monsterUniqueId: Int64): Promise<void> {
    const answer = await DI.Net.send(new RequestEpicSupportDispatch({ monsterUniqueId }));
    if (!answer) return;
    this.mutualAidVO.updateSelectMonster(answer.monsterUniqueId);
    DI.DIEvent.dispatchEvent(DIEventType.MUTUALAID_FRIEND_UPDATE, this.mutualAidVO);
    DI.DIEvent.dispatchEvent(DIEventType.MUTUALAID_FRIEND_REFRESH);
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
  }

  /** A friend's hero joins the player. */
  async CmdEpicSupportSelectReqMsg(playerId: Int64, monsterUniqueId: Int64): Promise<void> {
    const answer = await DI.Net.send(new RequestEpicSupportSelect({ playerId, monsterUniqueId }));
    if (!answer) return;
    this.changeFriendSupport(answer.friendSupport);
    DI.DIEvent.dispatchEvent(DIEventType.MUTUALAID_FRIEND_UPDATE, this.mutualAidVO);
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.heroInfos = [];
    this.map = {};
    this.#aid = undefined;
  }
}
