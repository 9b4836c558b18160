import { heroNamed } from './company';

/** Shards have the id of their hero with another first digit. */
export const shardsOf = (hero: number): number => hero + 100_000;

/** Those of a hero by his name, as shops list them. */
export const shards = (name: string): [name: string, refId: number] => [
  `${name}碎片`,
  shardsOf(heroNamed(name).refId),
];
