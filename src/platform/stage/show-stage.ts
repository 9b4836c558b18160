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

/** Maximum pixels per UI unit. More cost time without a visible difference. */
const finestResolution = 2;

/**
 * Shows the {@link stage} in a page: creates the canvas, fits it to the window, starts clocks and drawing, and listens
 * to pointer and keyboard.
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
  // Resizing clears the canvas, so draw immediately.
  renderer.render(stage.scene);
}
