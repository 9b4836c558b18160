import { DI } from '#app/controller/di';

/** A sort of packs. */
export interface Label {
  title: string;
  /** The level that opens it; 0 when it is open. */
  active: number;
}

/** The labels that a player of this level sees: those that are open, and what the next level brings that opens some. */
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
