import '#platform/host/older-browsers';
import { AppMain } from '#main/app-main';
import { playInPage } from '#platform/host/audio/audio-player';
import { setBundles } from '#platform/host/bundles';
import { resources } from '#platform/host/resources';
import { showStage } from '#platform/stage/show-stage';
import { bundles } from './bundles';
import { sounds } from './sounds';
import { startPictures } from './start-pictures';

/** Puts the layers together and lets the client begin. */
async function start(): Promise<void> {
  setBundles(bundles);
  resources.addSource('picture', startPictures);
  resources.addSource('sound', sounds);
  playInPage(window);
  await showStage(document.body);
  new AppMain().start();
}

// No `await` here: the built page would wait for itself for ever.
start().catch(error => {
  console.error(error);
  document.body.textContent = '无法启动游戏，请更新浏览器后重试';
});
