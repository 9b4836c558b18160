import type { Sound } from '#platform/host/audio/sound';
import type { ResourceSource } from '#platform/host/resources';

const scores = import.meta.glob<Sound>('../art/sound/*.ts', { import: 'default', eager: true });

/** Finds the score for a sound's path. Only the file name counts, not the folder that the tables give. */
export const sounds: ResourceSource<'sound'> = path => {
  const name = path.split('/').at(-1);
  return scores[`../art/sound/${name}.ts`];
};
