import { DI } from '#app/controller/di';
import type { CmdTaskRewardState } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';

/** A reward for an amount of spirit, or of money that was paid. */
export type Tier = RefRow<'taskBoilWineHeroRewardRef'>;
/** Those that the player has had. */
export type Taken = readonly CmdTaskRewardState[];

export const spiritTiers = () => DI.Ref.RefMgrtaskBoilWineHeroRewardRef.getRefAll();
export const rechargeTiers = () => DI.Ref.RefMgrtaskBoilWineHeroRechargeRef.getRefAll();

/** What the tasks of a day bring together. */
const spiritPerDay = 60;

/** How much spirit the next reward takes; above the last one as much as a whole time of the event can bring. */
export function getNumberMaxHQ(spirit: number): number {
  const next = spiritTiers().find(({ value }) => value > spirit);
  return next?.value ?? spiritPerDay * DI.Ref.setting('taskConfigRef', 'boilWineHeroPeriod');
}

export const isTaken = ({ id }: Tier, taken: Taken): boolean => taken.some(tier => tier.id === id);

/** Whether a reward can be taken now. */
export const isReached = (tier: Tier, amount: number, taken: Taken): boolean =>
  amount >= tier.value && !isTaken(tier, taken);
