import type { UIObject } from '#platform/ui/ui-object';

/** Maximum number of stars in the row. Further ones are shown as a number. */
const maxShown = 10;

export function showStars(row: UIObject, count: number): void {
  row.setSelectedPage('星星', `${Math.min(count, maxShown)}`);
  row.tm('lb_star').text = count > maxShown ? `${count - maxShown}` : '';
}
