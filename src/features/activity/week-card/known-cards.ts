import { DI } from '#app/controller/di';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { offersOfEvent } from '#app/widgets/offers/offer-source';
import { type WeekCard, type WeekCardRow, weekCardOf } from './week-cards';

const event = CmdActivityTypeEnum.weekcard;
const jsonName = 'weekcardRechargeRef';

/** Buys cards, and claims free ones. */
export const cardOffers = () => offersOfEvent(event, jsonName);

/** Requests the state of the cards. Screens are notified with `BACK_SERVER_WEEK_CARD_INFO`. */
export async function askForWeekCards(): Promise<void> {
  const { ModelAct } = DI.ModelMgr;
  const rows = await ModelAct.tableOf<WeekCardRow>(event, jsonName);
  if (rows) await ModelAct.requestWeekCardInfo(rows.actId, jsonName);
}

/** Cards of a page. Empty until their state is loaded. */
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

/** Claims the next day of a card. */
export function takeDay({ row, taken }: WeekCard): void {
  const { ModelAct } = DI.ModelMgr;
  const actId = ModelAct.jsonMap.get(jsonName)?.actId ?? '';
  void ModelAct.cmdActivityRechargeTakeDayRewardReqMsg(actId, jsonName, row.refId, taken + 1);
}
