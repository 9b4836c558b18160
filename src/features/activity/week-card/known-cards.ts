import { DI } from '#app/controller/di';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { offersOfEvent } from '#app/widgets/offers/offer-source';
import { type WeekCard, type WeekCardRow, weekCardOf } from './week-cards';

const event = CmdActivityTypeEnum.weekcard;
const jsonName = 'weekcardRechargeRef';

/** Buys cards, and takes those that cost nothing. */
export const cardOffers = () => offersOfEvent(event, jsonName);

/** Asks how the cards stand. Screens hear of it by `BACK_SERVER_WEEK_CARD_INFO`. */
export async function askForWeekCards(): Promise<void> {
  const { ModelAct } = DI.ModelMgr;
  const rows = await ModelAct.tableOf<WeekCardRow>(event, jsonName);
  if (rows) await ModelAct.requestWeekCardInfo(rows.actId, jsonName);
}

/** The cards of a page; none before it is known how they stand. */
export function weekCardsOn(page: number): WeekCard[] {
  const { ModelAct, ModelTime } = DI.ModelMgr;
  const info = ModelAct.weekCardCmdActivityRechargeInfoRspMsg?.info;
  if (!info) return [];
  const rows: readonly WeekCardRow[] = ModelAct.jsonMap.get(jsonName) ?? [];
  const { item = [] } =
    (info.extra && DI.Net.protoMgr.decodeDataByName('CmdRechargeExtraActivityDay', info.extra.message)) ?? {};
  return rows
    .filter(({ number }) => number === page)
    .map(row => weekCardOf(row, info.buyInfo, item, ModelTime.serverTime));
}

/** Takes what a card has brought: its days one after the other. */
export function takeDay({ row, taken }: WeekCard): void {
  const { ModelAct } = DI.ModelMgr;
  const actId = ModelAct.jsonMap.get(jsonName)?.actId ?? '';
  void ModelAct.cmdActivityRechargeTakeDayRewardReqMsg(actId, jsonName, row.refId, taken + 1);
}
