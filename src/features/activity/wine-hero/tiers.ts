import { DI } from '#app/controller/di';
import type { CmdTaskRewardState } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';

/** Reward for an amount of spirit or of payments. */
export type Tier = RefRow<'taskBoilWineHeroRewardRef'>;
/** Rewards that the player has claimed. */
export type Taken = readonly CmdTaskRewardState[];

export const spiritTiers = () => DI.Ref.RefMgrtaskBoilWineHeroRewardRef.getRefAll();
export const rechargeTiers = () => DI.Ref.RefMgrtaskBoilWineHeroRechargeRef.getRefAll();

/** Spirit from all tasks of a day. */
const spiritPerDay = 60;

/**
 * Returns the spirit that the next reward requires. After the last reward: the maximum that all days of the event can
 * give.
 */
export function getNumberMaxHQ(spirit: number): number {
  const next = spiritTiers().find(({ value }) => value > spirit);
  return next?.value ?? spiritPerDay * DI.Ref.setting('taskConfigRef', 'boilWineHeroPeriod');
}

export const isTaken = ({ id }: Tier, taken: Taken): boolean => taken.some(tier => tier.id === id);

export const isClaimable = (tier: Tier, amount: number, taken: Taken): boolean =>
  amount >= tier.value && !isTaken(tier, taken);
