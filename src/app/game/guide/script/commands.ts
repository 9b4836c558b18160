import type { MainCityUiType } from '#app/enum/main-city-ui-type';

/** Booleans of tables: 1 for true. */
type Flag = 0 | 1;

/** Target that the player has to press, and how the guide highlights it. */
export interface ClickParams {
  /** Class name of the screen's proxy. */
  readonly cname: string;
  /**
   * Paths of child names to the target. The first path that exists is used. `#0` is the first row of a list: `['list',
   * '#0']`.
   */
  readonly tlTlName?: readonly (readonly string[])[];
  /** Paths to the highlighted object. Default: the target. */
  readonly tlTlPosName?: readonly (readonly string[])[];
  /** Passed to the screen's `getGuideCom`, which returns the target. `close` means the screen's close button. */
  readonly comType?: string;
  readonly refId?: number;

  /** Milliseconds to wait for the target. Set it for screens that need no download. */
  readonly patience?: number;

  readonly offsetX?: number;
  readonly offsetY?: number;
  readonly width?: number;
  readonly height?: number;
  readonly showFinger?: Flag;
  /** Scale of the highlighted spot. Default: 1, for a small button. */
  readonly fingerScale?: number;
  readonly flipx?: Flag;
  readonly flipy?: Flag;

  /** Text of the adviser. */
  readonly tips?: string;
  /** Position of the text: extends to the left, and below the target. Default: wherever there is more room. */
  readonly tipsFlipx?: Flag;
  readonly tipsFlipy?: Flag;
  /** Whether to show `tips` again when the player taps elsewhere. */
  readonly showTips?: Flag;
  /** Whether the player may return to a running arena battle. */
  readonly canBackToCombat?: Flag;
}

/** One line of a dialog. */
export interface TalkLine {
  /** Rich text, with tags in square brackets. */
  readonly desc: string;
  /** Name of the speaker. Default: the player. */
  readonly name?: string;
  readonly icon?: string;
  /** Milliseconds before a tap can close the line. */
  readonly delay?: number;
}

export interface TalkParams {
  readonly tlTalk: readonly TalkLine[];
}

interface ScreenWait {
  readonly cname: string;
  readonly tabName?: string;
  /** 1 waits until the screen is open. Default: waits until it has closed. */
  readonly isOpen?: Flag;
  /** With `isOpen`: also waits until the player has closed the screen again. */
  readonly isNews?: Flag;
}

interface ScreenToOpen {
  readonly cname: string;
  /** Parameters of the screen. */
  readonly params?: unknown;
  /** Whether to close all other screens first. */
  readonly unLoadAll?: Flag;
}

interface Commands {
  /** Lets the player press something on a screen. */
  click: ClickParams;
  /** Lets the player press a building of the main city. `tlTlName` contains the name of its sign: `[['按钮_竞技场']]`. */
  clickWorld: ClickParams;
  talk: TalkParams;
  /** Saves the next step as the one to continue with. */
  saveGuide: undefined;
  /** Marks the section as finished. */
  finishGuide: undefined;
  openUI: ScreenToOpen;
  waitUI: ScreenWait;
  /** Saves the current time for `checkLoopTime`. */
  saveLoopTime: { readonly loopKey: string };
  /** Waits for `time` milliseconds. */
  delay: { readonly time: number };
  waitBattleFinish: undefined;
  /** Returns to the main city or one of the other main views. */
  restoreToMainCity: { readonly type: MainCityUiType; readonly unLoadAll?: Flag };
}

/** One command in the script of a step. */
export type GuideCommand = {
  readonly [Type in keyof Commands]: Commands[Type] extends undefined
    ? { readonly type: Type }
    : { readonly type: Type; readonly params: Commands[Type] };
}[keyof Commands];
