import { FW } from '#framework/fw';

/**
 * Stands in for a model, a controller or a screen that is not built yet. Every call on it compiles, at any depth. To
 * use a member as a value does not, since it would count as true: give it an answer.
 */
export interface Placeholder {
  [member: string]: PlaceholderMember;
}

// biome-ignore-start lint/suspicious/noExplicitAny: nobody knows yet what it will take and give
interface PlaceholderMember extends Placeholder {
  // This one lets callbacks among the arguments leave out the types of their parameters.
  (...values: (((...values: any[]) => any) | object | string | number | boolean | null | undefined)[]): any;
  (...values: any[]): any;
}
// biome-ignore-end lint/suspicious/noExplicitAny: the same

export const notOpenText = '功能未开启，敬请期待！！！';

const opening = /^(load|open|show|enter[A-Z]|(on)?click)/;
const yesOrNo = /^(is|has|can|check)[A-Z]/;
const amount = /(Num|Number|Count|Times|Level|Power)$/;
/** What gives a list: a question for one, or what is asked of one that is not there. */
const list = /^(getTl|getAll)[A-Z]|^(filter|map|slice)$/;

/** How it behaves in texts, in arithmetic, when it is awaited and among open screens: as nothing. */
const nothing = {
  [Symbol.toPrimitive]: (hint: string) => (hint === 'string' ? '' : 0),
  // biome-ignore lint/suspicious/noThenProperty: a promise that gives a placeholder must not wait for it
  then: undefined,
  isLoad: false,
};

/**
 * Makes a placeholder. Opening it, or anything on it (`load`, `open…`, `show…`, `enter…`, `click…`), tells the player that the
 * feature is not open yet. All else does nothing and gives false, 0, an empty list or nothing, except for the answers
 * given here.
 *
 * ```ts
 * const CtrlGuide = placeholder({ isStartUpdate: true });
 * CtrlGuide.isStartUpdate; // true
 * CtrlGuide.guideDialog.load(); // tells the player
 * ```
 */
export function placeholder<Answers extends object>(answers?: Answers): Placeholder & Answers {
  return member('', answers) as Placeholder & Answers;
}

function member(name: string, answers?: object): unknown {
  const known: Record<PropertyKey, unknown> = { ...nothing, ...answers };
  return new Proxy(() => {}, {
    get: (_target, key) => (key in known || typeof key === 'symbol' ? known[key] : member(key)),
    set: () => true,
    apply: () => answerTo(name),
  });
}

function answerTo(name: string): unknown {
  if (opening.test(name)) FW.showTip(FW.G_W(notOpenText));
  if (yesOrNo.test(name)) return false;
  if (list.test(name)) return [];
  return amount.test(name) ? 0 : undefined;
}
