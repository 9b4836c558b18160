import type { Sound } from '#platform/host/audio/sound';
import type { ResourceSource } from '#platform/host/resources';

const scores = import.meta.glob<Sound>('../art/sound/*.ts', { import: 'default', eager: true });

/** Finds the score that a sound's path names, in whatever folder the tables believe it to be. */
export const sounds: ResourceSource<'sound'> = path => {
  const name = path.split('/').at(-1);
  return scores[`../art/sound/${name}.ts`];
};
