import {
  Bounds,
  type CanvasRenderer,
  type Container,
  type Effect,
  ExtensionType,
  extensions,
  type Instruction,
  type InstructionPipe,
  type InstructionSet,
  Matrix,
  type Renderer,
  type RenderTarget,
  type WebGLRenderer,
} from 'pixi.js';

/** The object to clip and the visible box. Position and size are read in every frame. */
export interface Clipped {
  readonly view: Container;
  readonly width: number;
  readonly height: number;
  /** Position of the box in the view. Default: the view's origin. */
  readonly left?: number;
  readonly top?: number;
}

interface ClipInstruction extends Instruction {
  /** Set at the start of clipping, `undefined` at its end. */
  clipped?: Clipped;
}

interface OpenClip {
  target: RenderTarget;
  x: number;
  y: number;
  right: number;
  top: number;
}

const pipe = 'rectClip';
const bounds = new Bounds();
const matrix = new Matrix();

/**
 * Clips an object to its box. Much cheaper than a mask, but only for upright boxes: an object that is rotated by other
 * than quarter turns is clipped to its bounding rectangle.
 *
 * ```ts
 * list.view.addEffect(new RectClip(list));
 * ```
 */
export class RectClip implements Effect {
  readonly pipe = pipe;
  readonly priority = 0;

  constructor(readonly clipped: Clipped) {}

  /** Limits the bounds, so that filters on parents don't reserve space for clipped parts. */
  addBounds(shown: Bounds): void {
    const { view, width, height, left = 0, top = 0 } = this.clipped;
    bounds.clear();
    bounds.addFrame(left, top, left + width, top + height, view.worldTransform);
    shown.addBoundsMask(bounds);
  }

  destroy(): void {}
}

abstract class RectClipPipe<Drawer extends Renderer> implements InstructionPipe<ClipInstruction> {
  constructor(protected readonly renderer: Drawer) {}

  push(effect: Effect, _container: Container, instructions: InstructionSet): void {
    const { clipped } = effect as RectClip;
    this.renderer.renderPipes.batch.break(instructions);
    instructions.add({ renderPipeId: pipe, canBundle: false, clipped } as ClipInstruction);
  }

  pop(_effect: Effect, _container: Container, instructions: InstructionSet): void {
    this.renderer.renderPipes.batch.break(instructions);
    instructions.add({ renderPipeId: pipe, canBundle: false });
  }

  execute({ clipped }: ClipInstruction): void {
    if (clipped) this.open(clipped);
    else this.close();
  }

  protected abstract open(clipped: Clipped): void;
  protected abstract close(): void;

  destroy(): void {}
}

class WebGLRectClipPipe extends RectClipPipe<WebGLRenderer> {
  static extension = { type: [ExtensionType.WebGLPipes], name: pipe };

  private readonly clips: OpenClip[] = [];

  constructor(renderer: WebGLRenderer) {
    super(renderer);
    // A filter draws into a texture of its own, which must not be clipped.
    const { adaptor } = renderer.renderTarget;
    const start = adaptor.startRenderPass;
    adaptor.startRenderPass = (target, ...more) => {
      if (this.clips.length) this.cut(target);
      start.call(adaptor, target, ...more);
    };
  }

  protected open({ view, width, height, left = 0, top = 0 }: Clipped): void {
    const { renderTarget, globalUniforms } = this.renderer;
    const { worldTransformMatrix, offset } = globalUniforms.globalUniformData;
    matrix.copyFrom(worldTransformMatrix).translate(-offset.x, -offset.y);
    matrix.prepend(renderTarget.projectionMatrix).append(view.groupTransform);
    bounds.clear();
    bounds.addFrame(left, top, left + width, top + height, matrix);

    const { viewport, renderTarget: target } = renderTarget;
    const pixelX = (x: number) => Math.round(viewport.x + ((x + 1) / 2) * viewport.width);
    const pixelY = (y: number) => Math.round(viewport.y + ((y + 1) / 2) * viewport.height);
    const clip: OpenClip = {
      target,
      x: pixelX(bounds.minX),
      y: pixelY(bounds.minY),
      right: pixelX(bounds.maxX),
      top: pixelY(bounds.maxY),
    };
    const outer = this.clips.at(-1);
    this.clips.push(outer?.target === target ? overlap(outer, clip) : clip);
    this.cut(target);
  }

  protected close(): void {
    this.clips.pop();
    this.cut(this.renderer.renderTarget.renderTarget);
  }

  private cut(target: RenderTarget): void {
    const { gl } = this.renderer;
    const clip = this.clips.at(-1);
    if (clip?.target !== target) {
      gl.disable(gl.SCISSOR_TEST);
      return;
    }
    gl.enable(gl.SCISSOR_TEST);
    gl.scissor(clip.x, clip.y, Math.max(clip.right - clip.x, 0), Math.max(clip.top - clip.y, 0));
  }
}

function overlap(a: OpenClip, b: OpenClip): OpenClip {
  return {
    target: b.target,
    x: Math.max(a.x, b.x),
    y: Math.max(a.y, b.y),
    right: Math.min(a.right, b.right),
    top: Math.min(a.top, b.top),
  };
}

class CanvasRectClipPipe extends RectClipPipe<CanvasRenderer> {
  static extension = { type: [ExtensionType.CanvasPipes], name: pipe };

  protected open({ view, width, height, left = 0, top = 0 }: Clipped): void {
    const { canvasContext } = this.renderer;
    // `restore` resets the context's blend mode, so set the same one before. Otherwise the renderer assumes a wrong
    // mode.
    canvasContext.setBlendMode('normal');
    canvasContext.activeContext.save();
    canvasContext.setContextTransform(view.groupTransform);
    canvasContext.activeContext.beginPath();
    canvasContext.activeContext.rect(left, top, width, height);
    canvasContext.activeContext.clip();
  }

  protected close(): void {
    this.renderer.canvasContext.setBlendMode('normal');
    this.renderer.canvasContext.activeContext.restore();
  }
}

extensions.add(WebGLRectClipPipe, CanvasRectClipPipe);
