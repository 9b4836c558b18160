/** The privileges that raise what a team earns of some goods, by the goods. They are in hundredths of a percent. */
export const incomePrivileges: Readonly<Record<number, string | undefined>> = {
  100001: 'onHookGoldBuff',
  100012: 'onHookExpBuff',
};

export function raisedIncome(amount: number, hundredthsOfPercent: number): number {
  return Math.floor(amount * (1 + hundredthsOfPercent / 10_000));
}
