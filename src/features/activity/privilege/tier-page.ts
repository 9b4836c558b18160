import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import type { SystemEffect } from '#app/ref/row-shapes';
import { StringUtil } from '#framework/string-util';
import { TabDescribedCard } from './card-kinds';
import { type CardRow, cardRow, hasCard } from './card-offer';

type Tier = RefRow<'privilegeRef'>;

/** Difference between the ids of two successive tiers of a card. */
const step = 100;

/** Card with several tiers. Shows the next tier, and how much more it gives than the one before. */
export class TabTierCard extends TabDescribedCard {
  protected override get card(): CardRow | undefined {
    const tiers = this.tiers();
    return cardRow((tiers.find(({ refId }) => !hasCard(refId)) ?? tiers.at(-1))?.refId ?? 0);
  }

  private tiers(): Tier[] {
    const tiers: Tier[] = [];
    for (let id = this.refId; ; id += step) {
      const tier = DI.Ref.RefMgrprivilegeRef.getRef('refId', id);
      if (!tier) return tiers;
      tiers.push(tier);
    }
  }

  protected override showOffer(card: CardRow, isBought: boolean): void {
    super.showOffer(card, isBought);
    const tiers = this.tiers();
    const tier = tiers.find(({ refId }) => refId === card.refId);
    const before = tiers.find(({ refId }) => refId === tier?.preRefId);
    this.showLines((tier?.effect ?? []).map(effect => this.lineOf(effect, before, isBought)));
  }

  /** Current amount of an effect, with the increase in green. */
  private lineOf({ type, number }: SystemEffect, before: Tier | undefined, isBought: boolean): string {
    const { name = '', isRatio } = DI.Ref.RefMgrsystemEffectRef.getRef('type', type) ?? {};
    const write = (amount: number) =>
      isRatio ? `${StringUtil.numbebrToFloatStr(amount / 100, 2)}%` : String(amount);
    const other = this.amountElsewhere(type);
    const owned = amountIn(before?.effect, type);
    if (isBought || (!owned && !other)) return `${name}:${write(other + number)}`;
    return `${name}:${write(other + owned)}[color=#00FF00]+${write(number - owned)}[/color]`;
  }

  /** Amount of the same effect that the player has from other sources. */
  protected amountElsewhere(_type: number): number {
    return 0;
  }
}

/** VIP levels give free quick battles, too. */
export class TabSweepCard extends TabTierCard {
  protected override amountElsewhere(type: number): number {
    const { vipLevel } = DI.CacheMgr.getCmdPlayer() ?? {};
    return amountIn(DI.Ref.RefMgrvipLevelRef.getRef('id', vipLevel)?.effect, type);
  }
}

function amountIn(effects: readonly SystemEffect[] = [], type: number): number {
  return effects.find(effect => effect.type === type)?.number ?? 0;
}
