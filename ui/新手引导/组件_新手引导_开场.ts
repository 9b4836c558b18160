/*
 * Tells the opening story over a full-screen picture, with one button to start the battle and one
 * to skip. The transition plays by itself: it hides all lines first, then fades them in one by
 * one. Steps and lines are both made from the same list and matched by index, so adding a text
 * extends both.
 */
import { button, column, component, part, picture, shape, text } from '#design';

/** Texts that appear one after the other. */
const lines = [
  '东汉末年，董卓乱政，天下大乱。',
  '吕布横戟虎牢关前，无人敢当。',
  '烽烟深处，众将在等一位主公……',
];
/**
 * Seconds between the starts of two lines. They begin at 0.3, 1.2 and 2.1 and take 0.6 each, so
 * one is fully visible before the next starts and the last is done at 2.7.
 */
const lineTime = 0.9;

/** Introduction before the first battle. */
export default component(
  {
    width: 720,
    height: 1280,
    userData: { isToFull: 1, isFull: 1 },
    transitions: {
      tell: {
        auto: 1,
        steps: [...lines.keys()].flatMap(at => [
          { child: `line${at}`, at: 0, to: { alpha: 0 } },
          {
            child: `line${at}`,
            at: 0.3 + at * lineTime,
            duration: 0.6,
            ease: 'quadOut' as const,
            from: { alpha: 0 },
            to: { alpha: 1 },
          },
        ]),
      },
    },
  },
  [
    picture('front/hulao', { left: 0, right: 0, top: 0, bottom: 0, fit: 'cover' }),
    shape('fadeBottom', { left: 0, right: 0, top: 300, bottom: 0 }),
    ...lines.map((line, at) =>
      part(`line${at}`, { left: 40, right: 40, bottom: 420 - at * 62, height: 56 }, [
        text.onTeal('', line, { centre: 'both', size: 36 }),
      ]),
    ),
    column({ centre: 'x', bottom: 110, width: 360, height: 92 }, [
      button('按钮_出战', '迎战吕布', { size: 'middle', width: 360, height: 92 }),
    ]),
    button.second('按钮_跳过', '跳过', { right: 20, top: 24, width: 120, height: 60 }),
  ],
);
