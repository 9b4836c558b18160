import {
  extensions,
  GraphicsContextSystem,
  GraphicsPipe,
  isWebGLSupported,
  NineSliceSpritePipe,
  type Renderer,
  type RendererOptions,
  TilingSpritePipe,
  unsafeEvalSupported,
  WebGLRenderer,
} from 'pixi.js';
import '../look/paint/uploading-canvas';
import '../ui/rect-clip';
import './grey-batches';
import './lean-batches';

// A renderer draws only the kinds of objects that are known when it is made: all that the client uses, also from bundles
// that load later. What PixiJS has for this would bring those of its canvas renderer, too.
extensions.add(GraphicsContextSystem, GraphicsPipe, NineSliceSpritePipe, TilingSpritePipe);

const options: Partial<RendererOptions> = {
  backgroundColor: '#0C161B',
  antialias: false,
  hello: false,
  // Milliseconds that a texture stays on the graphics card unseen, and between two looks for such. Within the minute
  // that PixiJS gives them, who goes from screen to screen piles up hundreds.
  gcMaxUnusedTime: 20_000,
  gcFrequency: 10_000,
  // Everything is imported above; the rest (accessibility, events of its own) would only be downloaded in vain.
  skipExtensionImports: true,
};

/** Draws with WebGL, or plainly on a canvas where a device has none. */
export async function createRenderer(): Promise<Renderer> {
  if (!unsafeEvalSupported()) await import('./without-eval');
  if (isWebGLSupported()) {
    try {
      const renderer = new WebGLRenderer();
      await renderer.init(options);
      renderer.canvas.addEventListener('webglcontextrestored', () => forgetUnits(renderer));
      return renderer;
    } catch (error) {
      console.warn('WebGL does not start, drawing without it', error);
    }
  }
  const { CanvasRenderer } = await import('./canvas-renderer');
  const renderer = new CanvasRenderer();
  await renderer.init(options);
  return renderer;
}

/**
 * When the graphics card has lost everything, PixiJS goes on believing that its units from the 17th on hold their
 * textures: what they show would stay black.
 */
function forgetUnits({ texture }: WebGLRenderer): void {
  (texture as unknown as { _boundTextures: unknown[] })._boundTextures.length = 0;
}
