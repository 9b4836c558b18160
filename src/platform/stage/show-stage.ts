import type { Renderer } from 'pixi.js';
import { listenToKeys } from '../host/keys';
import { showDrawings } from '../look/drawings/browser-drawings';
import { setTextDensity } from '../text/text-density';
import { timers } from '../time/time';
import { frameLoop } from './frame-loop';
import { hasChanged } from './has-changed';
import { listenToPointers } from './pointer-input';
import { createRenderer } from './renderer';
import { type Stage, stage } from './stage';
import { driveTimers } from './timer-driver';

/** More pixels than this for a UI unit cost time without being seen. */
const finestResolution = 2;

/**
 * Brings the {@link stage} to life in a page: puts its canvas there, keeps it as large as the window, lets time
 * pass, draws every frame and listens to the player.
 */
export async function showStage(parent: HTMLElement): Promise<void> {
  driveTimers(timers);
  const renderer = await createRenderer();
  showDrawings(renderer);
  const canvas = renderer.canvas as HTMLCanvasElement;
  fitToWindow(renderer, canvas, stage);
  window.addEventListener('resize', () => fitToWindow(renderer, canvas, stage));
  listenToPointers(canvas, stage);
  listenToKeys(window);
  parent.append(canvas);
  frameLoop.run(
    () => renderer.render(stage.scene),
    () => hasChanged(stage.scene.renderGroup),
  );
}

function fitToWindow(renderer: Renderer, canvas: HTMLCanvasElement, stage: Stage): void {
  stage.resize(window.innerWidth, window.innerHeight);
  const { width, height, scale, left, top } = stage.view;
  const resolution = Math.min(scale * window.devicePixelRatio, finestResolution);
  renderer.resize(width, height, resolution);
  setTextDensity(resolution);
  Object.assign(canvas.style, {
    left: `${left}px`,
    top: `${top}px`,
    width: `${width * scale}px`,
    height: `${height * scale}px`,
  });
  // A canvas that changes its size is empty.
  renderer.render(stage.scene);
}
