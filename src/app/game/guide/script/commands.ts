import type { MainCityUiType } from '#app/enum/main-city-ui-type';

/** 1 for yes, as tables write it. */
type Flag = 0 | 1;

/** What the player is to press, and how that is shown to him. */
export interface ClickParams {
  /** The class name of the screen's proxy. */
  readonly cname: string;
  /** The names down to the target, and others if it isn't there. Rows of lists have numbers: `['list', '#0']`. */
  readonly tlTlName?: readonly (readonly string[])[];
  /** The same for what lies in the light, where that is something else. */
  readonly tlTlPosName?: readonly (readonly string[])[];
  /** Lets the screen find its target: see its `getGuideCom`. `close` is the key that closes it. */
  readonly comType?: string;
  readonly refId?: number;

  /** How long its screen may take to open, in milliseconds, where that needn't be downloaded. */
  readonly patience?: number;

  readonly offsetX?: number;
  readonly offsetY?: number;
  readonly width?: number;
  readonly height?: number;
  readonly showFinger?: Flag;
  /** How large the light spot is; 1 for a small key. */
  readonly fingerScale?: number;
  readonly flipx?: Flag;
  readonly flipy?: Flag;

  /** What the adviser says. */
  readonly tips?: string;
  /** Lets her words reach to the left, and stand below. Without it they go where there is more room. */
  readonly tipsFlipx?: Flag;
  readonly tipsFlipy?: Flag;
  /** Says `tips` once more when the player does something else. */
  readonly showTips?: Flag;
  /** Lets the player back into a battle of the arena that still runs. */
  readonly canBackToCombat?: Flag;
}

/** Something that is said. */
export interface TalkLine {
  /** Tags of rich text stand in square brackets. */
  readonly desc: string;
  /** Who says it; the player himself without it. */
  readonly name?: string;
  readonly icon?: string;
  /** Milliseconds in which taps don't lead on yet. */
  readonly delay?: number;
}

export interface TalkParams {
  readonly tlTalk: readonly TalkLine[];
}

interface ScreenWait {
  readonly cname: string;
  readonly tabName?: string;
  /** 1 waits until it is open, else until it is gone. */
  readonly isOpen?: Flag;
  /** For one that is open: waits until the player has read and closed it, too. */
  readonly isNews?: Flag;
}

interface ScreenToOpen {
  readonly cname: string;
  /** What it opens with. */
  readonly params?: unknown;
  /** Closes all others first. */
  readonly unLoadAll?: Flag;
}

interface Commands {
  /** Something on a screen. */
  click: ClickParams;
  /** A building of the city, by the name of its sign: `[['按钮_竞技场']]`. */
  clickWorld: ClickParams;
  talk: TalkParams;
  /** From now on the section begins with its next step. */
  saveGuide: undefined;
  /** The section is done. */
  finishGuide: undefined;
  openUI: ScreenToOpen;
  waitUI: ScreenWait;
  /** Notes the time for `checkLoopTime`. */
  saveLoopTime: { readonly loopKey: string };
  /** In milliseconds. */
  delay: { readonly time: number };
  waitBattleFinish: undefined;
  /** Leads back to one of the home views. */
  restoreToMainCity: { readonly type: MainCityUiType; readonly unLoadAll?: Flag };
}

/** One thing that happens in a step of the guide. */
export type GuideCommand = {
  readonly [Type in keyof Commands]: Commands[Type] extends undefined
    ? { readonly type: Type }
    : { readonly type: Type; readonly params: Commands[Type] };
}[keyof Commands];
