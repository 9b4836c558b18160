import { DI } from '#app/controller/di';

/** Tab of the flash sale, with packs of one kind. */
export interface Label {
  title: string;
  /** Level that unlocks the tab. 0 if it is unlocked. */
  active: number;
}

/** Returns the tabs that are unlocked at a level, and those that are unlocked next. */
export function labelsAt(level: number): Label[] {
  const levels = DI.Ref.setting('rechargeConfigRef', 'limitedTimeBuyLabelLevel');
  const titles = DI.Ref.setting('rechargeConfigRef', 'limitedTimeBuyLabel');
  const labels = Object.entries(titles).map(([key, title]) => ({ title, level: levels[Number(key)] ?? 0 }));
  const first = labels.findIndex(label => label.level > level);
  const open = first < 0 ? labels : labels.slice(0, first);
  const next = first < 0 ? [] : labels.slice(first, first + 2);
  return [
    ...open.map(({ title }) => ({ title, active: 0 })),
    ...next
      .filter(label => label.level === next[0].level)
      .map(({ title, level }) => ({ title, active: level })),
  ];
}
