import { component, type Design, icon, shape, type TransitionStep, text } from '#design';

interface Options {
  /** Text colour. Default: that of texts on teal. */
  color?: string;
  width?: number;
  /** Picture before the text. */
  picture?: string;
}

const height = 60;

/** A short message that rises and fades out. */
export function toast(message: string, { color, width = 640, picture }: Options = {}): Design {
  const steps = [
    ...riseAndFade('ground', 0),
    ...riseAndFade('text_msg', 0),
    ...(picture ? riseAndFade('icon', 8) : []),
  ];
  return component({ width, height, transitions: { t0: { steps } } }, [
    shape('tip', { name: 'ground', pivot: [0.5, 0.5] }),
    text.strongOnTeal('text_msg', message, {
      left: 40,
      right: 40,
      top: 0,
      height,
      align: 'centre',
      pivot: [0.5, 0.5],
      color,
    }),
    ...(picture ? [icon('icon', picture, { left: 144, centre: 'y', size: 44, pivot: [0.5, 0.5] })] : []),
  ]);
}

/** @param y - the child's position */
function riseAndFade(child: string, y: number): TransitionStep[] {
  const appear = { from: { scale: 0.7, alpha: 0, y }, to: { scale: 1, alpha: 1, y } };
  return [
    { child, at: 0, duration: 0.2, ease: 'backOut', ...appear },
    { child, at: 0.9, duration: 0.4, ease: 'cubicIn', to: { y: y - height, alpha: 0 } },
  ];
}
