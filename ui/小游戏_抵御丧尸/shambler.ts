import { clip, component, type Design } from '#design';

/** One of the restless dead. `flash` lights him up. */
export function shambler(kind: 1 | 2 | 3): Design {
  const everywhere = { left: 0, right: 0, top: 0, bottom: 0, playing: false } as const;
  const flash = [
    { child: 'white', at: 0, duration: 0.1, from: { alpha: 0.75 }, to: { alpha: 0 } },
    { at: 0.22, to: {} },
  ];
  return component({ width: 120, height: 150, transitions: { flash: { steps: flash } } }, [
    clip('n0', `shambler/${kind}`, everywhere),
    clip('white', `shambler/${kind}/flash`, { ...everywhere, alpha: 0 }),
  ]);
}
