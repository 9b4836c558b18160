import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { ItemNameColorType } from '#app/enum/colours';
import { GroupStatus } from '#app/enum/server-group';
import type {
  CmdMine,
  CmdMineCSPlayer,
  CmdMineInfoCSRspMsg,
  CmdMineItemInfoCSRspMsg,
  CmdMineLevelInfoCSRspMsg,
  CmdMinePlayer,
  CmdMineRecordListRspMsg,
  CmdServerGroupFunction,
  CmdServerGroupFunctionRspMsg,
} from '#app/generated/messages';
import {
  RequestMineChallengeCS,
  RequestMineEnergyBuy,
  RequestMineInfo,
  RequestMineInfoCS,
  RequestMineItemCollectTakeCS,
  RequestMineItemInfoCS,
  RequestMineLevelInfoCS,
  RequestMineRecordList,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Goods } from '#app/ref/row-shapes';
import { Utils } from '#app/utils/utils';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import { goodsTemplate, logText, type MINELOG_STATE, type MineLogDetail } from './log-text';
import { MineSupport } from './mine-support';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player's energy was updated. */
    [DIEventType.MINE_INFO_RETURN]: [player: CmdMinePlayer];
    [DIEventType.MINE_ALL_INFO_RETURN]: [];
    [DIEventType.MINE_INSIDE_INFOS_RETURN]: [level: number, answer: CmdMineLevelInfoCSRspMsg];
    [DIEventType.MINE_SINGLE_INFOS_RETURN]: [answer: CmdMineItemInfoCSRspMsg];
    /** The player collected his yield. Carries his new state. */
    [DIEventType.MINE_SINGLE_INFOS_RETURN2]: [player: CmdMineCSPlayer | null];
    /** The season is over. All screens of the mine close. */
    [DIEventType.MINE_CLOSE_AUTO]: [];
  }
}
/** `refId` for attacks that name a player instead of a mine. */
const noLevel = -1;

const { Green, Blue, Purple, Orange, Red, Gold } = ItemNameColorType;
/** Colours of mine names, each with the last level that uses it. */
const colours = [
  [2, Green],
  [4, Blue],
  [6, Purple],
  [8, Orange],
  [12, Red],
  [15, Gold],
] as const;

/** The gem mine, where players of all servers take mines from each other. */
export class ModelMine extends MineSupport {
  declare static readonly instance: ModelMine;

  override readonly tables = ['mineLevelRef'] as const;

  mine: CmdServerGroupFunction | null = null;
  mineOpen = false;
  mineStatus = 0;

  /** The player's energy. The player's own server keeps it. */
  myInfo: CmdMinePlayer | null = null;
  /** The current zone, and the player's own mine. */
  mineInfo: CmdMineInfoCSRspMsg | null = null;
  curZoneId = 1;
  /** Mines of the level that was opened last. */
  mineItem: CmdMine[] | null = null;

  protected override onTimes({ mine }: CmdServerGroupFunctionRspMsg): void {
    this.mine = mine;
    this.mineOpen = mine.status === GroupStatus.running;
    this.mineStatus = mine.status;
  }

  /** Clears the data of the mine's screens. */
  clearInfo(): void {
    this.myInfo = null;
    this.mineInfo = null;
    this.mineItem = null;
  }

  /** Always true: attacks warn that the current mine is given up, even if there is none. */
  checkHasMine(): boolean {
    return true;
  }

  // ---- Zones and mines

  /** Loads a zone. Returns whether the server answered. */
  async CmdMineInfoCSReqMsg(zoneId = 1): Promise<boolean> {
    const answer = await this.askGroup(new RequestMineInfoCS({ zoneId }));
    if (!answer) return false;
    this.mineInfo = answer;
    this.curZoneId = zoneId;
    DI.DIEvent.dispatchEvent(DIEventType.MINE_ALL_INFO_RETURN);
    return true;
  }

  async CmdMineLevelInfoCSReqMsg(level: number): Promise<void> {
    const answer = await this.askGroup(new RequestMineLevelInfoCS({ zoneId: this.curZoneId, level }));
    if (!answer) return;
    this.mineItem = answer.items;
    DI.DIEvent.dispatchEvent(DIEventType.MINE_INSIDE_INFOS_RETURN, level, answer);
  }

  async CmdMineItemInfoCSReqMsg(
    mineId: Int64,
    callback?: (answer: CmdMineItemInfoCSRspMsg) => void,
  ): Promise<void> {
    const answer = await this.askGroup(new RequestMineItemInfoCS({ zoneId: this.curZoneId, mineId }));
    if (!answer) return;
    if (answer.cmdMineCSPlayer) this.keepOwn(answer.cmdMineCSPlayer);
    DI.DIEvent.dispatchEvent(DIEventType.MINE_SINGLE_INFOS_RETURN, answer);
    callback?.(answer);
  }

  /** Collects the yield of the player's mine. */
  async CmdMineItemCollectTakeCSReqMsg(mineId: Int64): Promise<void> {
    const answer = await this.askGroupOnce(
      new RequestMineItemCollectTakeCS({ zoneId: this.curZoneId, mineId }),
    );
    if (!answer) return;
    if (answer.myPlayer) this.keepOwn(answer.myPlayer);
    DI.DIEvent.dispatchEvent(DIEventType.MINE_SINGLE_INFOS_RETURN2, answer.myPlayer ?? null);
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
  }

  /**
   * Attacks a mine.
   *
   * @param targetPlayerId - its holder; 0 for none
   * @param refId - its row in `mineLevelRef`
   * @param mineId - 0 for any mine of that player
   */
  async CmdMineChallengeCSReqMsg(targetPlayerId: Int64, refId = noLevel, mineId: Int64 = 0): Promise<void> {
    const { curZoneId: zoneId } = this;
    const answer = await this.askGroupOnce(new RequestMineChallengeCS({ targetPlayerId, zoneId, mineId }));
    // Reload also after a refusal: another player may have taken the mine.
    void this.CmdMineInfoReqMsg();
    void this.CmdMineInfoCSReqMsg(zoneId);
    const level = DI.Ref.RefMgrmineLevelRef.getRef('refId', refId)?.level;
    if (level) void this.CmdMineLevelInfoCSReqMsg(level);
    if (!answer) return;
    const { report } = answer;
    if (report) DI.CtrlMgr.CtrlBattle.enterBattle({ report, refId, fightType: enumBattleType.mine_Atk });
    else DI.showTipFW('矿脉无人把守，占领成功');
  }

  /** Updates the player's own mine after a server message. */
  takeOwn(my: CmdMine | null, player: CmdMineCSPlayer | null): void {
    if (!this.mineInfo) return;
    this.mineInfo.my = my;
    this.mineInfo.myPlayer = player;
  }

  private keepOwn(player: CmdMineCSPlayer): void {
    if (this.mineInfo) this.mineInfo.myPlayer = player;
  }

  // ---- Requests to the player's own server

  async CmdMineInfoReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestMineInfo());
    if (answer) this.keepEnergy(answer.info);
  }

  async CmdMineEnergyBuyReqMsg(): Promise<void> {
    const answer = await sendOnce(new RequestMineEnergyBuy());
    if (!answer) return;
    DI.showTipFW('购买成功');
    this.keepEnergy(answer.info);
  }

  private keepEnergy(info: CmdMinePlayer): void {
    this.myInfo = info;
    DI.DIEvent.dispatchEvent(DIEventType.MINE_INFO_RETURN, info);
  }

  /** Returns the log of the player's mine, sorted from old to new. */
  async CmdMineRecordListReqMsg(): Promise<CmdMineRecordListRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestMineRecordList());
    answer?.record.sort((one, other) => one.time - other.time);
    return answer;
  }

  // ---- Texts

  getColorByLevel(level: number): ItemNameColorType | undefined {
    return level >= 1 ? colours.find(([last]) => level <= last)?.[1] : undefined;
  }

  /** Returns the text of a log entry. Empty for unknown kinds. */
  createdRichLogTexe(kind: MINELOG_STATE, detail: MineLogDetail): string {
    const [template, ...values] = logText(kind, detail, goods => this.splitItemRichText(goods).richText) ?? [
      '',
    ];
    return StringUtil.format(FW.G_W(template), ...values);
  }

  /** Formats goods as coloured names with amounts. */
  splitItemRichText(rewards: readonly Goods[]): { tlName: string[]; richText: string } {
    const tlName = rewards.map(({ refId, number }) => {
      const { name = '', order = 1 } = DI.ModelMgr.ModelBag.getRefByRefId(refId) ?? {};
      return StringUtil.format(FW.G_W(goodsTemplate), Utils.getItemColor(order), name, number);
    });
    return { tlName, richText: tlName.join('') };
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelMine: ModelMine;
  }
}
