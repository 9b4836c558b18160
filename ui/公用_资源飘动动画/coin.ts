import { component, type Design, icon } from '#design';

/** A coin that turns while it flies. Coins with higher numbers are smaller. */
export function coin(number: number): Design {
  const size = 48 - 3 * number;
  const turn = [1, 0.2, 1, 0.2, 1].map((scale, index) => ({
    child: 'icon',
    at: index * 0.2,
    duration: index ? 0.2 : 0,
    to: { scale: 0.9 + 0.1 * scale, rotation: index * 24 },
  }));
  return component({ width: size, height: size, transitions: { t0: { times: -1, steps: turn } } }, [
    icon('icon', 'fx/coin', { size, pivot: [0.5, 0.5], left: 0, top: 0 }),
  ]);
}
