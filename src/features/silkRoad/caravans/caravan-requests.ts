/*
 * Requests about trade roads, transports and robberies, together with the state that they fill. A
 * method sends its request, returns early if there is no answer, then updates the stored data and
 * dispatches an event for the windows. State is changed before the event, so listeners can read
 * either the payload or the model. Actions that affect the player's own counters also reload
 * myInfo, without waiting for it.
 */
import { ContestModel } from '#app/base/contest-model';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import type {
  CmdGoodsList,
  CmdSilkCamel,
  CmdSilkCamelListCSRspMsg,
  CmdSilkInfoCSRspMsg,
  CmdSilkMyCamel,
  CmdSilkPlayer,
  CmdSilkRecordListRspMsg,
} from '#app/generated/messages';
import {
  RequestSilkCamelBuyChallengeTimes,
  RequestSilkCamelChallengeCS,
  RequestSilkCamelInfo,
  RequestSilkCamelLevelUp,
  RequestSilkCamelListCS,
  RequestSilkCamelWalkCS,
  RequestSilkFriendSelectOperate,
  RequestSilkInfo,
  RequestSilkInfoCS,
  RequestSilkPickupCS,
  RequestSilkRecordList,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Int64 } from '#framework/proto/int64';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.SILK_INFO_RETURN]: [player: CmdSilkPlayer];
    [DIEventType.SILK_ROAD_ALL_INFO_RETURN]: [];
    [DIEventType.SILK_ATK_LIST_RETURN]: [answer: CmdSilkCamelListCSRspMsg];
    /** The player's next camel has loaded or changed. */
    [DIEventType.SILK_MYCAMEL_INFO_RETURN]: [camel: CmdSilkMyCamel];
    /** Caravans were robbed, or their goods picked up. */
    [DIEventType.SILK_CAMEL_UPDATE]: [caravans: readonly CmdSilkCamel[]];
    /** The player's caravan has started. */
    [DIEventType.SILK_CAMEL_ADD]: [caravan: CmdSilkCamel];
  }
}

/** `status` of a robbery that found no caravan. */
const nobodyThere = 1;

/** Requests about the player's caravans and those of others. */
export abstract class CaravanRequests extends ContestModel {
  /** The shown trade road. */
  silkInfo: CmdSilkInfoCSRspMsg | null = null;
  myInfo: CmdSilkPlayer | null = null;
  /** Caravans that the player can rob. */
  tlCamel: readonly CmdSilkCamel[] | null = null;

  // ---- Trade road

  /** Loads a trade road. Closes the silk road if the server doesn't answer. */
  async cmdSilkInfoCSReqMsg(scene = 1): Promise<void> {
    const answer = await this.askGroup(new RequestSilkInfoCS({ scene }));
    if (!answer) {
      // Without an answer silkInfo keeps its former value and no event is sent.
      await DI.CtrlMgr.getCtrlsilkRoad(road => road.closeMainPanel());
      return;
    }
    this.silkInfo = answer;
    DI.DIEvent.dispatchEvent(DIEventType.SILK_ROAD_ALL_INFO_RETURN);
  }

  async cmdSilkInfoReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestSilkInfo());
    if (!answer) return;
    this.myInfo = answer.info;
    DI.DIEvent.dispatchEvent(DIEventType.SILK_INFO_RETURN, answer.info);
  }

  async cmdSilkPickupCSReqMsg(camel: readonly CmdSilkCamel[]): Promise<void> {
    // Copies the list, since the caller's is readonly.
    const answer = await this.askGroupOnce(new RequestSilkPickupCS({ camel: [...camel] }));
    if (!answer) return;
    this.updateCaravans(answer.camel);
    showReward(answer.reward);
    // Runs in the background; windows hear of the new info through SILK_INFO_RETURN.
    void this.cmdSilkInfoReqMsg();
  }

  /** Returns the player's log, sorted from old to new. */
  async CmdSilkRecordListReqMsg(): Promise<CmdSilkRecordListRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestSilkRecordList());
    // Sorts the answer's own array in place. Without an answer the method returns undefined.
    answer?.record.sort((one, other) => one.time - other.time);
    return answer;
  }

  // ---- Transports

  /** Loads the next camel. Returns whether the server answered. */
  async cmdSilkCamelInfoReqMsg(): Promise<boolean> {
    const answer = await DI.Net.send(new RequestSilkCamelInfo());
    // The camel isn't stored here; it reaches windows only as the payload of this event.
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.SILK_MYCAMEL_INFO_RETURN, answer.camel);
    return !!answer;
  }

  async cmdSilkCamelLevelUpReqMsg(): Promise<void> {
    const answer = await sendOnce(new RequestSilkCamelLevelUp());
    if (!answer) return;
    const { camel } = answer;
    // The window takes the new level as its grade. Loading it isn't awaited, so the event goes out
    // independently of it.
    void DI.CtrlMgr.getCtrlsilkRoad(road => road.sRCamelUp.load(camel.level));
    DI.DIEvent.dispatchEvent(DIEventType.SILK_MYCAMEL_INFO_RETURN, camel);
  }

  async cmdSilkCamelWalkCSReqMsg(): Promise<void> {
    const answer = await this.askGroupOnce(new RequestSilkCamelWalkCS());
    if (!answer) return;
    DI.showTipFW('开始运输');
    void this.cmdSilkInfoReqMsg();
    const own = this.silkInfo?.myCamel;
    // The caravan may already be in the list, for example if the road was reloaded meanwhile, so
    // its id is checked to avoid a duplicate. If no road is loaded, only the event tells of it.
    if (own && !own.some(({ id }) => id === answer.myCamel.id)) own.push(answer.myCamel);
    DI.DIEvent.dispatchEvent(DIEventType.SILK_CAMEL_ADD, answer.myCamel);
  }

  /** Answers a friend's request to escort his caravan. */
  async cmdSilkFriendSelectOperateReqMsg(friendPlayerId: Int64, agree: boolean): Promise<void> {
    await sendOnce(new RequestSilkFriendSelectOperate({ friendPlayerId, agree }));
  }

  // ---- Robberies

  async cmdSilkCamelListCSReqMsg(): Promise<void> {
    const answer = await this.askGroup(new RequestSilkCamelListCS());
    if (!answer) return;
    this.tlCamel = answer.camel;
    // Listeners get the whole answer, while tlCamel keeps just its caravans.
    DI.DIEvent.dispatchEvent(DIEventType.SILK_ATK_LIST_RETURN, answer);
  }

  /** @param id - id of the caravan; 0 for any of that player */
  async cmdSilkCamelChallengeCSReqMsg(targetPlayerId: Int64, id: Int64): Promise<void> {
    const answer = await this.askGroupOnce(new RequestSilkCamelChallengeCS({ targetPlayerId, id }));
    if (!answer) return;
    const { report, status, camel } = answer;
    // Applies only to a search for any caravan, with id 0: status 1 then ends here with a tip. For
    // a particular caravan the method goes on whatever the status.
    if (!id && status === nobodyThere) {
      DI.showTipFW('没有可拦截的骆驼');
      return;
    }
    // The battle starts only if the answer has a report; the player's info is reloaded either way.
    if (report) DI.CtrlMgr.CtrlBattle.enterBattle({ report, fightType: enumBattleType.silkAtk });
    void this.cmdSilkInfoReqMsg();
    // The answer may come without a caravan, and then the road stays as it is.
    if (camel) this.updateCaravans([camel]);
  }

  /**
   * Puts changed caravans in the place of their old versions and keeps the order of the road. Id
   * and player must both match, the same pair that keys the sprites. Caravans that the road
   * doesn't hold are not added, but the event still carries them. With caravans 1, 2 and 3 of one
   * player and a changed 2, only the middle entry is replaced.
   */
  private updateCaravans(changed: readonly CmdSilkCamel[]): void {
    const { silkInfo } = this;
    if (silkInfo) {
      silkInfo.camel = silkInfo.camel.map(
        caravan =>
          changed.find(({ id, playerId }) => id === caravan.id && playerId === caravan.playerId) ?? caravan,
      );
    }
    DI.DIEvent.dispatchEvent(DIEventType.SILK_CAMEL_UPDATE, changed);
  }

  async cmdSilkCamelBuyChallengeTimesReqMsg(): Promise<void> {
    const answer = await sendOnce(new RequestSilkCamelBuyChallengeTimes());
    if (!answer || !this.myInfo) return;
    // Counts the purchase locally instead of loading the info again, then sends the same event as
    // a reload, so windows update their attempts in the same way.
    this.myInfo.buyChallengeTimes++;
    DI.DIEvent.dispatchEvent(DIEventType.SILK_INFO_RETURN, this.myInfo);
  }
}

/**
 * Accepts a missing reward and then passes undefined on to the tip.
 */
export function showReward(reward: CmdGoodsList | null | undefined): void {
  DI.CtrlMgr.CtrlTip.showRewardGet(reward?.tlCmdGoods);
}
