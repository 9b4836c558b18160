import * as login from '#app/create-services';
import { addGame } from '#app/game-modules';
import { setBundles } from '#platform/host/bundles';

const features = import.meta.glob('../../src/features/*/index.ts');

/** Creates the services with the whole game. Feature bundles load on demand. */
export function createServices(): void {
  setBundles({
    protobuf: () => import('#protobuf/module-main-protobuf'),
    ...Object.fromEntries(Object.entries(features).map(([path, load]) => [path.split('/').at(-2)!, load])),
  });
  login.createServices();
  addGame();
}
