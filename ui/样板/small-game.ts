import {
  bar,
  button,
  column,
  component,
  type Design,
  type Element,
  part,
  picture,
  row,
  shape,
  stack,
  type TransitionStep,
  text,
} from '#design';
import { cheeringArmy, lostField } from './battles/after-battle';

const games = ['突出尸围', '抵御丧尸', '神射守城'] as const;

/** Movements of the hand in the hint: x, y and duration of each step, in pixels and seconds. */
const gestures = {
  across: [
    [120, 0, 0.7],
    [-120, 0, 0.9],
    [0, 0, 0.5],
  ],
  around: [
    [110, 0, 0.5],
    [0, 70, 0.45],
    [-110, 0, 0.45],
    [0, -70, 0.45],
    [0, 0, 0.4],
  ],
  taps: [
    [-90, -10, 0.5],
    [-90, 14, 0.12],
    [-90, -10, 0.2],
    [100, -30, 0.5],
    [100, -6, 0.12],
    [100, -30, 0.2],
    [0, 0, 0.4],
  ],
} as const;

/** Distance of the title from the upper edge. `across` needs more space, for the first item that falls from above. */
const top = (name: keyof typeof gestures) => (name === 'across' ? 430 : 310);

/** Lower with `around`, where the hero stands in the middle. */
const handPlace = (name: keyof typeof gestures) => ({
  x: 320,
  y: top(name) + (name === 'around' ? 410 : 240),
});

function gesture(name: keyof typeof gestures): TransitionStep[] {
  const place = handPlace(name);
  let at = 0;
  return gestures[name].map(([x, y, duration]) => {
    const step: TransitionStep = {
      child: 'hand',
      at,
      duration,
      ease: 'sineInOut',
      to: { x: place.x + x, y: place.y + y },
    };
    at += duration;
    return step;
  });
}

interface SmallGame {
  name: (typeof games)[number];
  /** Short instruction. */
  hint: string;
  hand: keyof typeof gestures;
  /** Number of hits that the player survives. Default: not shown. */
  lives?: number;
  /** Label of the progress bar. */
  goal: string;
  /** Elements below all moving objects. */
  background: readonly Element[];
  /** Elements above the field. */
  over?: readonly Element[];
}

/** Screen of a small game. Code adds moving objects to `ground.field`, and numbers and smoke to `ground.air`. */
export function smallGame({ name, hint, hand, lives = 0, goal, background, over = [] }: SmallGame): Design {
  const everywhere = { left: 0, right: 0, top: 0, bottom: 0 } as const;
  const counts = Array.from({ length: lives + 1 }, (_, count) => String(count));
  const heart = (at: number) =>
    picture('生命', {
      width: 42,
      height: 42,
      when: {
        生命: Object.fromEntries(
          counts.slice(0, at + 1).map(count => [count, { grayed: true, alpha: 0.55 }]),
        ),
      },
    });
  return component(
    {
      width: 720,
      height: 1280,
      userData: { isToFull: 1, isFull: 1, closeBtn: 'btn_exit' },
    },
    [
      part('ground', everywhere, [
        ...background,
        part('field', everywhere, []),
        part('air', { ...everywhere, untouchable: true }, []),
      ]),
      ...over,
      column({ left: 0, right: 0, top: 0, live: true }, [
        part('组件_通用_全面屏适配', { height: 1 }, []),
        part('top', { height: 84, ...(lives && { pages: { 生命: counts.toReversed() } }) }, [
          row({ skin: 'glass', left: 20, centre: 'y', height: 56, padding: [0, 22], live: true }, [
            text.strongOnTeal('lb_stage', `第1关 ${name}`),
          ]),
          row({ right: 20, centre: 'y', gap: 4 }, [
            bar('progress', goal, { width: 210, height: 34, skin: 'barEnemy', value: 0 }),
            ...Array.from({ length: lives }, (_, at) => heart(at)),
          ]),
        ]),
      ]),
      hintOf(name, hint, hand),
      button.back('btn_exit', { left: 18, bottom: 20 }),
    ],
  );
}

/** Title, instruction and an animated hand, with buttons to the other games. */
function hintOf(name: string, message: string, hand: keyof typeof gestures): Element {
  const { x, y } = handPlace(hand);
  return part(
    'hint',
    {
      left: 0,
      right: 0,
      centre: 'y',
      height: 1280,
      transitions: { move: { auto: -1, steps: gesture(hand) } },
    },
    [
      column({ left: 0, right: 0, top: top(hand), cross: 'centre', gap: 6 }, [
        text.event(name, { size: 108 }),
        stack({ self: 'stretch', height: 66, skin: 'band' }, [
          text.h2(message, { centre: 'both', color: '#FFF1C2' }),
        ]),
      ]),
      picture('hand', 'days/finger', { left: x, top: y, width: 120, height: 142 }),
      part('games', { right: 20, bottom: 24, direction: 'column', gap: 12 }, [
        ...games.flatMap((game, at) =>
          game === name ? [] : button.second(`btn_game_${at + 1}`, game, { width: 200 }),
        ),
      ]),
    ],
  );
}

/** Names of the result's buttons. `exit` and `next` show between stages, `close` and `again` after the last one. */
interface WinButtons {
  exit: string;
  close: string;
  next: string;
  again: string;
}

const exitPages = { 退出按钮: ['有', '无'] } as const;
/** The button reads 进入主城 for new players, who haven't seen the city yet. */
const exitButton = (name: string) =>
  button.second(name, '退出', { size: 'middle', when: { 退出按钮: { 无: { text: '进入主城' } } } });

const buttonRow = (on: Record<string, string> | undefined, buttons: Element[]): Element =>
  row({ width: 560, main: 'between', ...(on && { on }) }, buttons);

interface Result {
  title: string;
  /** Hint about the next stage, or advice after a defeat. */
  message: string;
  /** Picture above the title. */
  crest: Element;
}

export function smallGameWon(
  { title, message, crest }: Result,
  { exit, close, next, again }: WinButtons,
): Design {
  return resultOf({ title, message, crest }, { pages: { ...exitPages, 通关: ['否', '是'] }, isWon: true }, [
    stack({ width: 560, height: 88 }, [
      buttonRow({ 通关: '否' }, [exitButton(exit), button(next, '下一关', { size: 'middle' })]),
      buttonRow({ 通关: '是' }, [exitButton(close), button(again, '再战一回', { size: 'middle' })]),
    ]),
  ]);
}

export function smallGameLost(result: Result, buttons: { exit: string; again: string }): Design {
  return resultOf(result, { pages: exitPages, isWon: false }, [
    buttonRow(undefined, [exitButton(buttons.exit), button(buttons.again, '再来一次', { size: 'middle' })]),
  ]);
}

const ash = '#D3DADC';

function resultOf(
  { title, message, crest }: Result,
  { pages, isWon }: { pages: Record<string, readonly string[]>; isWon: boolean },
  buttons: Element[],
): Design {
  const rays = picture('rays', 'fx/rays', {
    width: 1400,
    height: 1400,
    left: -340,
    top: -250,
    pivot: [0.5, 0.5],
    alpha: 0.35,
    additive: true,
  });
  const pop: TransitionStep[] = ['ribbon', 'title'].map(child => ({
    child,
    at: 0,
    duration: 0.25,
    ease: 'backOut',
    from: { scale: 0.5, alpha: 0 },
    to: { scale: 1, alpha: 1 },
  }));
  const turn: TransitionStep = { child: 'rays', at: 0, duration: 40, ease: 'linear', to: { rotation: 360 } };
  return component(
    {
      width: 720,
      height: 1280,
      skin: isWon ? 'dimDeep' : 'dim',
      pages,
      userData: { isToFull: 1 },
      transitions: { pop: { auto: 1, steps: pop }, ...(isWon && { turn: { auto: -1, steps: [turn] } }) },
    },
    [
      ...(isWon ? [rays, cheeringArmy()] : [lostField()]),
      crest,
      column({ left: 0, right: 0, top: 560, gap: 24, cross: 'centre' }, [
        stack({ width: 400, height: 86 }, [
          shape('ribbon', { name: 'ribbon', pivot: [0.5, 0.5], grayed: !isWon }),
          text.ribbon('title', title, {
            centre: 'both',
            pivot: [0.5, 0.5],
            ...(!isWon && { color: ash }),
          }),
        ]),
        column({ self: 'stretch', skin: 'band', padding: [30, 0, 36, 0], gap: 20, cross: 'centre' }, [
          text.strongOnTeal('文本_战绩', '击退 128 名尸兵'),
          text.onTeal(message, {
            ...(isWon && { when: { 通关: { 是: { text: '五关尽破，主公真乃神射' } } } }),
          }),
          ...buttons,
        ]),
      ]),
    ],
  );
}
