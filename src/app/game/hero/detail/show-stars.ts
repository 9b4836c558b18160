import type { UIObject } from '#platform/ui/ui-object';

/** More stars than these are written as a number behind them. */
const maxShown = 10;

export function showStars(row: UIObject, count: number): void {
  row.setSelectedPage('星星', `${Math.min(count, maxShown)}`);
  row.tm('lb_star').text = count > maxShown ? `${count - maxShown}` : '';
}
