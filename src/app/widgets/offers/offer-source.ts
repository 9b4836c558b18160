import { DI } from '#app/controller/di';
import { RechargeType } from '#app/enum/recharge';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import type { CmdGameExtend, CmdRechargeTypeInfo } from '#app/generated/messages';
import type { RechargeRow } from '#app/ref/rows/recharge';

/** Offers, and what the player has had of them. */
export interface OfferList {
  readonly rows: readonly RechargeRow[];
  readonly info: CmdRechargeTypeInfo;
  /** What the server tells beside it, such as the player's day. */
  readonly extra?: CmdGameExtend | null;
  /** When there are others, or none any more, in seconds; 0 when nobody knows. */
  readonly end: number;
}

/** Where a screen has its offers from. The same row is shown, ordered and taken. */
export interface OfferSource {
  /** Asks the server how they stand; nothing when it doesn't say, or when they are over. */
  load(): Promise<OfferList | undefined>;
  /** Orders one that costs money. Its goods come with `CmdPayBC`. */
  buy(row: RechargeRow): void;
  /** Takes one that costs nothing, and shows what it brings. */
  take(row: RechargeRow): unknown;
}

/** Those of a kind: a `key` of `rechargeRef`, such as a `RechargeType`. They are always there. */
export function offersOfKind(kind: string): OfferSource {
  const { ModelAct, ModelRechargeFund } = DI.ModelMgr;
  const type = () => ModelRechargeFund.getRechargeRefIdByType(kind);
  return {
    async load() {
      const table = await ModelAct.getActivityRefWithKeyAsync(kind);
      const [rows, answer] = await Promise.all([
        table?.getRefAllAsync(),
        ModelAct.requestCmdRechargeTypeInfo(type()),
      ]);
      if (!rows || !answer) return undefined;
      const { info } = answer;
      const next = ModelAct.getNextRefreshTime(DI.Ref.RefMgrrechargeRef.getRef('key', kind) ?? {});
      return { rows, info, extra: info.extra, end: info.endTime || next || 0 };
    },
    buy: row => ModelRechargeFund.cmdBuy(kind, row),
    take: ({ refId }) => ModelRechargeFund.CmdRechargeTypeTakeRewardReqMsg(type(), refId),
  };
}

/** Those in a table of the event that runs. */
export function offersOfEvent(type: CmdActivityTypeEnum, jsonName: string): OfferSource {
  const { ModelAct, ModelRechargeFund } = DI.ModelMgr;
  const actId = () => ModelAct.jsonMap.get(jsonName)?.actId ?? '';
  return {
    async load() {
      const rows = await ModelAct.tableOf<RechargeRow>(type, jsonName);
      const answer = rows && (await ModelAct.cmdActivityRechargeInfoReqMsg(rows.actId, jsonName));
      return answer && { rows, info: answer.info, extra: answer.extra, end: answer.info.endTime };
    },
    buy: row => ModelRechargeFund.cmdBuy(RechargeType.Activity, row, { actId: actId(), jsonName }),
    take: ({ refId }) => ModelAct.cmdActivityRechargeTakeRewardReqMsg(actId(), jsonName, refId),
  };
}
