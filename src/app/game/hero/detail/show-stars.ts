import type { UIObject } from '#platform/ui/ui-object';

/** More stars than these are written as a number behind them. */
const mostShown = 10;

export function showStars(row: UIObject, count: number): void {
  row.setSelectedPage('星星', `${Math.min(count, mostShown)}`);
  row.tm('lb_star').text = count > mostShown ? `${count - mostShown}` : '';
}
