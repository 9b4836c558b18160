import { mergeExports } from '#app/controller/found-files';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { contestsById } from '#app/game/contest/contest';
import { enterContest } from '#app/game/contest/enter-contest';
import type { Entries } from '#app/game/main-ui/entries/entry';

/** A jump to a function. */
export interface Jump {
  /** `id` in `getAwayRef`. If several rows lead to one function, it determines the page. */
  readonly id: number;
  /** Parameter from the caller, such as a page. */
  readonly parameter: unknown;
}

/**
 * Opens a function. Returns or resolves to a falsy value if that failed; the screen that the player came from then
 * stays open. Returning `undefined` synchronously counts as success.
 */
// biome-ignore lint/suspicious/noConfusingVoidType: `undefined` would not take what opens a screen and gives nothing
export type OpenFunction = (jump: Jump) => void | boolean | Promise<object | boolean | undefined>;

/**
 * Default export of a feature's file `jumps.ts`: the functions that it opens, by id. A function that no such file
 * contains counts as not implemented and stays locked.
 *
 * ```ts
 * // mail/jumps.ts
 * export default {
 *   [eCARD_FUNCTION_TYPE.MAIL]: () => DI.CtrlMgr.CtrlMail.openLayerMail(),
 * } satisfies JumpTargets;
 *
 * // tower/jumps.ts, for a feature in a bundle of its own
 * export default {
 *   [eCARD_FUNCTION_TYPE.SHILIANTA]: ({ id }) => DI.CtrlMgr.getCtrlTower(tower => tower.openPage(id)),
 * } satisfies JumpTargets;
 * ```
 *
 * Functions with a button on the bar of activities are opened by that button's file, see `Entries`. For contests
 * between servers, see `Contests`.
 */
export type JumpTargets = Readonly<Record<number, OpenFunction | undefined>>;

const files = import.meta.glob<JumpTargets>(['../**/jumps.ts', '../../../features/*/jumps.ts'], {
  eager: true,
  import: 'default',
});

const entries = import.meta.glob<Entries>(['../**/entry-*.ts', '../../../features/**/entry-*.ts'], {
  eager: true,
  import: 'default',
});

const targets = mergeExports({
  ...files,
  ...Object.fromEntries(Object.entries(entries).map(opened)),
  'contests between servers': openedContests(),
});

function openedContests(): JumpTargets {
  const built = [...contestsById].filter(([, { open }]) => open);
  return Object.fromEntries(built.map(([id]) => [id, ({ parameter }) => enterContest(id, parameter)]));
}

/** Returns the functions that a file `entry-….ts` opens. */
function opened([file, functions]: [string, Entries]): [string, JumpTargets] {
  const names = Object.keys(functions) as (keyof Entries)[];
  const found = names.flatMap(name => {
    const open = functions[name]?.open;
    return open ? [[eCARD_FUNCTION_TYPE[name], open]] : [];
  });
  return [file, Object.fromEntries(found)];
}

/** Returns the function that opens it; `undefined` if it isn't implemented. */
export function jumpTarget(functionId: number): OpenFunction | undefined {
  return targets[functionId];
}
