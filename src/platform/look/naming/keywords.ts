import type { Tint } from '../icons/tints';

/** An icon and the colour that suits it. */
export type Emblem = readonly [icon: string, tint: Tint];

const kinds = ['goods', 'gear', 'feature', 'attribute', 'building'] as const;

export type Kind = (typeof kinds)[number];

/**
 * What a file in `words/` gives: words, and what things of a kind show when their names hold them. It is found because
 * it is there.
 *
 * ```ts
 * // words/panda.ts
 * export default {
 *   goods: { 竹笋: ['bamboo', 'jade'] },
 *   feature: { 熊猫: ['panda', 'silk'] },
 * } satisfies Words;
 * ```
 */
export type Words = { readonly [Of in Kind]?: Readonly<Record<string, Emblem>> };

const files = import.meta.glob<Words>('./words/*.ts', { eager: true, import: 'default' });

/**
 * What a Chinese name shows, by the words in it. A name takes the longest of these words that it holds, so
 * `马蹄铁` is a horseshoe and `玄铁` an ingot; `else` is for a name that holds none.
 */
export const emblems = Object.fromEntries(kinds.map(kind => [kind, joinWords(kind, files)])) as Record<
  Kind,
  Record<string, Emblem>
>;

/** All words of a kind. Each stands in one file. */
export function joinWords(kind: Kind, files: Readonly<Record<string, Words>>): Record<string, Emblem> {
  const owners = new Map<string, string>();
  for (const [file, words] of Object.entries(files)) {
    for (const word of Object.keys(words[kind] ?? {})) {
      const owner = owners.get(word);
      if (owner) throw new Error(`${word} stands for a kind of ${kind} in two files: ${owner} and ${file}`);
      owners.set(word, file);
    }
  }
  return Object.assign({}, ...Object.values(files).map(words => words[kind]));
}
