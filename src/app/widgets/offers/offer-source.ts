import { DI } from '#app/controller/di';
import { RechargeType } from '#app/enum/recharge';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import type { CmdGameExtend, CmdRechargeTypeInfo } from '#app/generated/messages';
import type { RechargeRow } from '#app/ref/rows/recharge';

/** Offers with the player's purchases. */
export interface OfferList {
  readonly rows: readonly RechargeRow[];
  readonly info: CmdRechargeTypeInfo;
  /** Additional data from the server, such as the player's day. */
  readonly extra?: CmdGameExtend | null;
  /** Time in seconds when the offers end or change; 0 if unknown. */
  readonly end: number;
}

/** Loads and sells the offers of a screen. */
export interface OfferSource {
  /** Requests the state of the offers. Resolves to `undefined` if the server doesn't answer or the offers are over. */
  load(): Promise<OfferList | undefined>;
  /** Orders a paid offer. Its goods arrive with `CmdPayBC`. */
  buy(row: RechargeRow): void;
  /** Claims a free offer and shows its reward. */
  take(row: RechargeRow): unknown;
}

/** Permanent offers of a kind: a `key` of `rechargeRef`, such as a `RechargeType`. */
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

/** Offers in a table of the running event. */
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
