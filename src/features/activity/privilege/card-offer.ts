import { DI } from '#app/controller/di';
import { RechargeType } from '#app/enum/recharge';
import { privilegeOffers } from '#app/game/stage/income/quick-fight-offers';
import type { CmdRechargeTypeInfo } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';

export type CardRow = RefRow<'rechargeTypeRef_801'>;

/** Tables that pages with cards need. */
export const cardTables = [
  'rechargeRef',
  'rechargeTypeRef_801',
  'payChannelRef',
  'privilegeRef',
  'systemEffectRef',
] as const;

export function cardRow(refId: number): CardRow | undefined {
  return DI.Ref.RefMgrrechargeTypeRef_801.getRef('refId', refId);
}

/** The player's cards. `undefined` until they were requested. */
export function boughtCards(): CmdRechargeTypeInfo['buyInfo'] | undefined {
  return DI.ModelMgr.ModelAct.getCacheCmdRechargeTypeInfo(privilegeOffers() ?? 0)?.info.buyInfo;
}

/** Whether the player has a card. `false` until the cards were requested. */
export function hasCard(refId: number): boolean {
  return !!boughtCards()?.some(card => card.refId === refId && card.count > 0);
}

export function askForCards(): void {
  const type = privilegeOffers();
  if (type) void DI.ModelMgr.ModelAct.requestCmdRechargeTypeInfo(type);
}

export function buyCard(card: CardRow): void {
  DI.ModelMgr.ModelRechargeFund.cmdBuy(RechargeType.Privilege, card);
}
