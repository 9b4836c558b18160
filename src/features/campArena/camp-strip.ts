import type { Component } from '#platform/ui/component';

export const camps = [1, 2, 3, 4, 5, 6];

/** The supreme contest of a camp: a row of `sportsTypeRef`. */
export const supremeOf = (camp: number): number => camp + camps.length;

/** Calls back with the camp whose seal the player taps on. */
export function watchCamps(strip: Component, onTap: (camp: number) => void): void {
  for (const camp of camps) strip.tm(`btn${camp}`).setClick(() => onTap(camp));
}
