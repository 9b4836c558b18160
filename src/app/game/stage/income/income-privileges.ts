import { Currency } from '#app/enum/goods';

/** The privileges that raise what a team earns of some goods, by the goods. They are in hundredths of a percent. */
export const incomePrivileges: Readonly<Record<number, string | undefined>> = {
  [Currency.gold]: 'onHookGoldBuff',
  [Currency.heroExperience]: 'onHookExpBuff',
};

export function raisedIncome(amount: number, hundredthsOfPercent: number): number {
  return Math.floor(amount * (1 + hundredthsOfPercent / 10_000));
}
