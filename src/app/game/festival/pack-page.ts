/*
 * Sells the packs of one or more tables, with a button for each table and lists that tables may
 * share. `chosen` is the table opened last, and it decides what a shared list shows. `enter` sets
 * up each list once with a source that looks up its table at every call, so switching tables means
 * changing `chosen` and running the list's reload function. Badges on the buttons follow the
 * event's record separately.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import type { CmdRechargeTypeInfo } from '#app/generated/messages';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { type OfferSource, offersOfEvent } from '#app/widgets/offers/offer-source';
import { isSoldOut, type Pack, showPacks } from '#app/widgets/offers/show-packs';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showFestivalTime } from './show-festival-time';

interface PackTable {
  readonly table: string;
  /** Button that shows the packs of this table. */
  readonly key: string;
  /** List that shows them. Several tables can share one. */
  readonly list: string;
}

/** Page with packs for sale, such as daily packs and packs for the whole festival. Opens on the first table. */
export abstract class FestivalPackPage extends GameTabProxy {
  abstract readonly type: CmdActivityTypeEnum;
  abstract readonly packs: readonly PackTable[];
  /** Label of the countdown, if the design has one. */
  readonly time?: string;

  override getUIClass = () => TabFestivalPacks;
}

class TabFestivalPacks extends GameTab<FestivalPackPage> {
  override readonly tables = ['payChannelRef'] as const;

  /**
   * Set in `init`, because the sources created in `enter` read it.
   */
  private chosen!: PackTable;
  /**
   * Functions that load a list again, by the name of the list and not of the table.
   */
  private readonly reload = new Map<string, () => void>();

  override init(): void {
    const { packs } = this.proxy;
    for (const table of packs) this.com.tm(table.key).setClick(() => this.openTable(table));
    // The page needs at least one table: with none, `chosen` would be undefined and the next line
    // would throw.
    [this.chosen] = packs;
    this.com.tm(this.chosen.key).setSelectedPage('button', true);
  }

  override enter(): void {
    const { packs, time, type } = this.proxy;
    if (time) showFestivalTime(this, this.com.tm(time), type);
    // The set keeps a list that several tables share from being set up more than once.
    for (const name of new Set(packs.map(({ list }) => list))) {
      const look = { pick: byPrice, limit: purchasesLeftText, more: showKey };
      this.reload.set(name, showPacks(this, this.com.tm(name, List), this.sourceOf(name), look));
    }
    this.listen(DI.CacheMgr.changed, 'CmdActivitySimpleVO', this.showBadges);
    this.showBadges();
  }

  private openTable(table: PackTable): void {
    // Empties the list so that the packs of the previous table don't stand under the new button
    // during loading. A tap on the table already open reloads it without blanking the list.
    if (table !== this.chosen) this.com.tm(table.list, List).update([]);
    // Must come before the reload, since the source reads `chosen` to find its table.
    this.chosen = table;
    this.reload.get(table.list)?.();
  }

  /** Source of the packs that a list shows now. Ignores answers for a table that the player has left. */
  private sourceOf(list: string): OfferSource {
    const { packs, type } = this.proxy;
    const tables = packs.filter(table => table.list === list);
    // A list that the chosen table doesn't use falls back to its own first table. If daily and
    // weekly packs share one list and festival packs have another, opening on the daily ones still
    // fills the second list.
    const current = () => (tables.includes(this.chosen) ? this.chosen : tables[0]).table;
    return {
      async load() {
        const table = current();
        const offers = await offersOfEvent(type, table).load();
        // If the player taps from daily to weekly packs while the daily ones load, the names
        // differ here and the late answer is dropped.
        return table === current() ? offers : undefined;
      },
      // The table is looked up at the tap, so the purchase goes to the one that the list belongs
      // to at that moment.
      buy: row => offersOfEvent(type, current()).buy(row),
      take: row => offersOfEvent(type, current()).take(row),
    };
  }

  private showBadges(): void {
    const { packs, type } = this.proxy;
    // Without a record of the event there are no entries, which turns all badges off.
    const { redPoint = [] } = DI.ModelMgr.ModelAct.getCmdActivitySimpleVO(type) ?? {};
    for (const { key, table } of packs) {
      const isWaiting = redPoint.some(({ jsonName, number }) => jsonName === table && number > 0);
      const { controllers } = this.com.tm(key, Component);
      // Designs differ in the name of the badge's controller. A button with neither is skipped.
      (controllers.get('红点') ?? controllers.get('hasRed'))?.setSelectedPage(isWaiting);
    }
  }
}

/**
 * Keeps the rows of the current round, cheapest first. In round 3 a row for round 2 is dropped,
 * while a row without a round takes the current one as default and stays.
 */
function byPrice(rows: readonly RechargeRow[], info: CmdRechargeTypeInfo): readonly RechargeRow[] {
  // Free packs count as 0 and so come first, as do packs whose price is not known. Equal prices
  // keep their table order, because the sort is stable.
  const price = ({ goodsId }: RechargeRow) =>
    goodsId ? (DI.ModelMgr.ModelAct.getRechargeAmount(goodsId) ?? 0) : 0;
  return rows
    .filter(({ round = info.round }) => round === info.round)
    .toSorted((a, b) => price(a) - price(b));
}

/**
 * No limit and none left are different cases: `undefined` gives the text for unlimited, while 0 is
 * shown as a number.
 */
const purchasesLeftText = ({ left }: Pack): string =>
  left === undefined ? FW.G_W('无限制') : StringUtil.format(FW.G_W('剩余:{0}'), left);

function showKey(row: Component, pack: Pack): void {
  row.controllers.get('限购')?.setSelectedPage(isSoldOut(pack));
  // Checked before the price, so a free pack that was taken reads as bought and not as free. For a
  // paid pack still on sale, the button's text is not touched here.
  if (isSoldOut(pack)) row.tm('btn_get').text = FW.G_W('已购买');
  else if (!pack.row.goodsId) row.tm('btn_get').text = FW.G_W('免费领取');
}
