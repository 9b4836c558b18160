import type { Container, Renderer } from 'pixi.js';
import { FW } from '#framework/fw';
import { FrameworkInit } from '#framework/ui/framework-init';
import { showDrawings } from '#platform/look/drawings/browser-drawings';
import { setKnownDrawings } from '#platform/look/drawings/known-drawings';
import { loadGameFonts, loadLettering } from '#platform/look/load-fonts';
import { createRenderer } from '#platform/stage/renderer';
import { stage } from '#platform/stage/stage';
import { frames } from '#platform/time/time';
import { runOnlyScripts } from './only-scripts';

const frameTime = 1000 / 60;
/** Low resolution: without a graphics card the CPU draws all pixels, but only scripts are to be timed. */
const resolution = 0.25;

/** The client's display without its frame loop: the benchmark decides when a frame is drawn. */
export class Display {
  private constructor(private readonly renderer: Renderer) {}

  static async start(): Promise<Display> {
    runOnlyScripts();
    const renderer = await createRenderer();
    showDrawings(renderer);
    setKnownDrawings();
    renderer.resize(stage.view.width, stage.view.height, resolution);
    document.body.append(renderer.canvas as HTMLCanvasElement);
    await FW.init();
    await FrameworkInit.initUIToolkit();
    await Promise.all([loadGameFonts(), loadLettering()]);
    return new Display(renderer);
  }

  /** Number of textures on the graphics card. */
  get textures(): number {
    const { texture } = this.renderer;
    return 'managedTextures' in texture ? texture.managedTextures.length : 0;
  }

  /** Advances the clock by one frame and draws it. */
  frame(scene: Container = stage.scene): void {
    frames.turn(frameTime);
    this.renderer.render(scene);
  }

  /** Returns the script time of a frame in milliseconds, including `change`. */
  async timeFrame(change: () => void, scene?: Container): Promise<number> {
    await this.rest();
    const start = performance.now();
    change();
    this.frame(scene);
    return performance.now() - start;
  }

  /** Draws frames until the work is done, and returns its result. */
  async whileLoading<Result>(work: Promise<Result>): Promise<Result> {
    let isLoading = true;
    const end = () => {
      isLoading = false;
    };
    work.then(end, end);
    while (isLoading) {
      this.frame();
      await this.rest();
    }
    return work;
  }

  /** Draws frames until the condition is true. */
  async until(holds: () => unknown): Promise<void> {
    while (!holds()) {
      this.frame();
      await this.rest();
    }
  }

  /** Waits until the last frame is on screen. Otherwise it would delay the next one. */
  async rest(): Promise<void> {
    await new Promise(requestAnimationFrame);
  }
}

export function median(values: readonly number[]): number {
  return [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)];
}
