import '#platform/host/older-browsers';
// The `engine` bundle is needed first. Importing it here saves a round trip.
import '#engine/module-main-engine';
import { AppMain } from '#main/app-main';
import { setBundles } from '#platform/host/bundles';
import { setPage } from '#platform/host/newer-client';
import { resources } from '#platform/host/resources';
import { showStage } from '#platform/stage/show-stage';
import { prefetchConfig } from './app/game/start-up/prefetch-config';
import { bundles } from './bundles';
import { startPictures } from './start-pictures';

/** Connects the layers and starts the client. */
async function start(): Promise<void> {
  setBundles(bundles);
  resources.addSource('picture', startPictures);
  resources.addSource('sound', async path => (await import('./sounds')).sounds(path));
  setPage(document);
  await showStage(document.body);
  const main = new AppMain();
  // Until then the page itself shows the same picture.
  main.shown.add(() => document.querySelector('main')?.remove());
  main.start();
  prefetchConfig().catch(reportError);
}

// No top-level `await` here: the built page would wait for itself forever.
start().catch(error => {
  console.error(error);
  document.querySelector('p')!.textContent = '无法启动游戏，请更新浏览器后重试';
});
