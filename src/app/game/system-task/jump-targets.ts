import { joinFound } from '#app/controller/found-files';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { contestsById } from '#app/game/contest/contest';
import { enterContest } from '#app/game/contest/enter-contest';
import type { Entries } from '#app/game/main-ui/entries/entry';

/** A way into a function. */
export interface Jump {
  /** The row of `getAwayRef`. Where several lead into one function, it tells to which page. */
  readonly id: number;
  /** What the caller gives along. */
  readonly parameter: unknown;
}

/**
 * Opens a function. What it gives, or promises, says whether it has: whoever jumped then closes his own screen. To
 * give nothing at once means yes.
 */
// biome-ignore lint/suspicious/noConfusingVoidType: `undefined` would not take what opens a screen and gives nothing
export type OpenFunction = (jump: Jump) => void | boolean | Promise<object | boolean | undefined>;

/**
 * The functions that a feature opens. It keeps them in a file of its own, which is found by its name. A function that
 * no file names is not built yet: it is closed at every level, with its building, its key and its teams.
 *
 * ```ts
 * // mail/jumps.ts
 * export default {
 *   [eCARD_FUNCTION_TYPE.MAIL]: () => DI.CtrlMgr.CtrlMail.openLayerMail(),
 * } satisfies JumpTargets;
 *
 * // tower/jumps.ts, for a feature that is downloaded when it is first asked for
 * export default {
 *   [eCARD_FUNCTION_TYPE.SHILIANTA]: ({ id }) => DI.CtrlMgr.getCtrlTower(tower => tower.openPage(id)),
 * } satisfies JumpTargets;
 * ```
 *
 * What has a button on the bar of activities says there what opens, see `Entries`, and contests between servers have
 * doors of their own, see `Contests`.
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

const targets = joinFound({
  ...files,
  ...Object.fromEntries(Object.entries(entries).map(opened)),
  'contests between servers': openedContests(),
});

function openedContests(): JumpTargets {
  const built = [...contestsById].filter(([, { open }]) => open);
  return Object.fromEntries(built.map(([id]) => [id, ({ parameter }) => enterContest(id, parameter)]));
}

/** The functions that a file for the bar of activities opens. */
function opened([file, functions]: [string, Entries]): [string, JumpTargets] {
  const names = Object.keys(functions) as (keyof Entries)[];
  const found = names.flatMap(name => {
    const open = functions[name]?.open;
    return open ? [[eCARD_FUNCTION_TYPE[name], open]] : [];
  });
  return [file, Object.fromEntries(found)];
}

/** What opens a function; nothing as long as the function is not built. */
export function jumpTarget(functionId: number): OpenFunction | undefined {
  return targets[functionId];
}
