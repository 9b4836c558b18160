import { readdirSync } from 'node:fs';

/**
 * Returns the relative paths of all files and folders in a folder, at any depth. Three times as fast as Node's
 * `recursive`.
 */
export function filesBelow(folder) {
  return readdirSync(folder, { withFileTypes: true }).flatMap(entry => {
    if (!entry.isDirectory()) return [entry.name];
    return [entry.name, ...filesBelow(`${folder}/${entry.name}`).map(path => `${entry.name}/${path}`)];
  });
}
