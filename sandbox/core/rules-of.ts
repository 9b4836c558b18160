import { joinRules, type RuleFile, type Rules } from './rules';

const files = import.meta.glob<RuleFile>(['../**/handlers*.ts', '!../**/*.test.ts']);

/** Features without which no player can enter the game. */
const baseFeatures = [
  ...['start-up', 'login', 'player', 'guide', 'main-ui', 'red-dot', 'recharge', 'activity', 'bag', 'stage'],
  ...['hero', 'hero-badge', 'hero-other', 'hero-recycle', 'battle', 'task'],
].map(feature => `../${feature}/handlers`);
baseFeatures.push('../vip/handlers.ts');

/**
 * Loads the rules for a test: those that every player needs to enter the game, and those of the named folders. Other
 * features can't interfere with the test.
 *
 * ```ts
 * const client = enterAsNewRole({ rules: await rulesOf('mail', 'activity/hunt') });
 * const world = testWorld({ rules: await rulesOf('*', '!people') }); // All except people.
 * ```
 */
export async function rulesOf(...features: readonly string[]): Promise<Rules> {
  const unwanted = features
    .filter(feature => feature.startsWith('!'))
    .flatMap(feature => filesOf(feature.slice(1)));
  const wanted = features.filter(feature => !feature.startsWith('!')).flatMap(filesOf);
  const found = Object.keys(files).filter(
    path => wanted.includes(path) || baseFeatures.some(start => path.startsWith(start)),
  );
  const loaded = found
    .filter(path => !unwanted.includes(path))
    .map(async path => [path, await files[path]()]);
  return joinRules(Object.fromEntries(await Promise.all(loaded)));
}

function filesOf(feature: string): string[] {
  const found = Object.keys(files).filter(path => feature === '*' || path.startsWith(`../${feature}/`));
  if (!found.length) throw new Error(`sandbox/${feature}/ has no handlers`);
  return found;
}
