import { joinRules, type RuleFile, type Rules } from './rules';

const files = import.meta.glob<RuleFile>(['../handlers/*.ts', '!../handlers/*.test.ts']);

/** What everybody meets on the first day: without it nobody gets into the game. */
const ground = [
  'start-up',
  'login',
  'player',
  'guide',
  'main-ui',
  'red-dot',
  'vip(?!-)',
  'recharge(?!-)',
  // Without its events: each of them is named like a feature. So are war horses and the showcases, whose words begin
  // with `battle` and `hero`.
  'activity(?!-)',
  'hero(?!-show)',
  'bag',
  'stage',
  'battle(?!-)',
  'task',
];

/**
 * The rules that a test needs: those of the first day and of the features that it names. So no test sees what another
 * feature gives every player.
 *
 * ```ts
 * const client = enterAsNewRole({ rules: await rulesOf('mail') });
 * ```
 */
export async function rulesOf(...features: readonly string[]): Promise<Rules> {
  const found = [...ground, ...features].flatMap(filesOf);
  const loaded = [...new Set(found)].map(async path => [path, await files[path]()]);
  return joinRules(Object.fromEntries(await Promise.all(loaded)));
}

function filesOf(feature: string): string[] {
  const found = Object.keys(files).filter(path =>
    new RegExp(`/handlers/${feature}(-[^/]*)?\\.ts$`).test(path),
  );
  if (!found.length) throw new Error(`sandbox/handlers/ has no file of ${feature}`);
  return found;
}
