/**
 * Turns the name of an easing into a function from the share of elapsed time to the share of the
 * change. Each curve is written once, in its `In` form; the loop derives `Out` by mirroring it and
 * `InOut` by joining both at half size.
 */
export type Ease = (share: number) => number;

const power =
  (exponent: number): Ease =>
  share =>
    share ** exponent;
const sine: Ease = share => 1 - Math.cos((share * Math.PI) / 2);
/**
 * The formula alone would start at 2 ** -10, about 0.001, instead of 0.
 */
const exponential: Ease = share => (share === 0 ? 0 : 2 ** (10 * (share - 1)));
const circle: Ease = share => 1 - Math.sqrt(1 - share * share);
const back: Ease = share => share * share * (2.70158 * share - 1.70158);
const elastic: Ease = share =>
  share === 0 || share === 1
    ? share
    : -(2 ** (10 * (share - 1))) * Math.sin(((share - 1.075) * 2 * Math.PI) / 0.3);
const bounce: Ease = share => 1 - fall(1 - share);

/** Height of a ball that falls and bounces three times. */
function fall(share: number): number {
  const hops: [end: number, middle: number, height: number][] = [
    [1 / 2.75, 0, 0],
    [2 / 2.75, 1.5 / 2.75, 0.75],
    [2.5 / 2.75, 2.25 / 2.75, 0.9375],
    [Number.POSITIVE_INFINITY, 2.625 / 2.75, 0.984375],
  ];
  // The last hop ends at infinity, so a share of 1 or more still finds one.
  const [, middle, height] = hops.find(([end]) => share < end)!;
  return 7.5625 * (share - middle) ** 2 + height;
}

const starts = {
  quad: power(2),
  cubic: power(3),
  quart: power(4),
  quint: power(5),
  sine,
  expo: exponential,
  circ: circle,
  back,
  elastic,
  bounce,
};

type Curve = keyof typeof starts;
/** `quadIn` starts slowly, `quadOut` ends slowly, `quadInOut` does both. */
export type EaseName = 'linear' | `${Curve}${'In' | 'Out' | 'InOut'}`;

const easings = new Map<EaseName, Ease>([['linear', share => share]]);
for (const [curve, start] of Object.entries(starts) as [Curve, Ease][]) {
  easings.set(`${curve}In`, start);
  easings.set(`${curve}Out`, share => 1 - start(1 - share));
  // Both halves meet at 0.5: `quadInOut` gives 0.125 at 0.25 and 0.875 at 0.75.
  easings.set(`${curve}InOut`, share => (share < 0.5 ? start(2 * share) / 2 : 1 - start(2 - 2 * share) / 2));
}

const defaultEase: EaseName = 'quadOut';

export function easing(name: EaseName = defaultEase): Ease {
  return easings.get(name) ?? easings.get(defaultEase)!;
}
