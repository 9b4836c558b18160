import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';
import { settingsOf } from '#app/ref/settings';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';

interface View {
  readonly com: Component;
  listen(hub: typeof DI.CacheMgr.changed, record: 'CmdItemVO', callback: () => void): void;
}

const setting = settingsOf('pLConfigRef');

/** Id of the ticket, which pays for a battle after the free ones. */
export const ticketId = (): number => setting('plFightItem')[0].refId;

export const ticketPrice = (): Goods => setting('plBuyTicketItem')[0][0];

export const fightsUntilSkipping = (): number => setting('plSkillBattleTimes');

export const ownedTickets = (): number => DI.ModelMgr.ModelBag.getBagItemNum(ticketId());

/** Shows the player's number of tickets, updates it until the screen closes, and adds the button that sells more. */
export function showTickets(view: View, label: string): void {
  const show = () => {
    view.com.tm2(label).text = String(ownedTickets());
  };
  view.listen(DI.CacheMgr.changed, 'CmdItemVO', show);
  view.com.tm('btn_add').setClick(buyTickets);
  show();
}

/** Opens the purchase window for tickets, unless the daily limit is reached. */
export function buyTickets(): void {
  const { buyTimes = 0, maxBuyTimes = 0 } = DI.ModelMgr.ModelPvp.arenaInfo?.ticket ?? {};
  const left = maxBuyTimes - buyTimes;
  if (left <= 0) {
    DI.showTip(`${FW.G_W('今日已达购买上限(')}${buyTimes}/${maxBuyTimes})`);
    return;
  }
  const refId = ticketId();
  const name = DI.Ref.getItemNameById(refId);
  DI.CtrlMgr.CtrlArena!.arenaShop.load({ refId, name, soldNum: left, max: maxBuyTimes });
}
