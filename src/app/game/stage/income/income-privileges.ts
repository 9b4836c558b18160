import { Currency } from '#app/enum/goods';

/** Privileges that raise the idle income, by goods. Their values are in ten-thousandths. */
export const incomePrivileges: Readonly<Record<number, string | undefined>> = {
  [Currency.gold]: 'onHookGoldBuff',
  [Currency.heroExperience]: 'onHookExpBuff',
};

export function incomeWithBonus(amount: number, hundredthsOfPercent: number): number {
  return Math.floor(amount * (1 + hundredthsOfPercent / 10_000));
}
