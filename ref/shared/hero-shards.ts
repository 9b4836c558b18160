import { heroNamed } from './hero-team';

/** Id of a hero's fragments. */
export const shardsOf = (hero: number): number => hero + 100_000;

/** Name and id of a hero's fragments, for lists of shop items. */
export const shards = (name: string): [name: string, refId: number] => [
  `${name}碎片`,
  shardsOf(heroNamed(name).refId),
];
