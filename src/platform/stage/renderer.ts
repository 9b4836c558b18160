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

// A renderer only draws the kinds of objects that are registered before it is created, including those of later
// bundles. The imports that PixiJS offers for this would include its canvas renderer.
extensions.add(GraphicsContextSystem, GraphicsPipe, NineSliceSpritePipe, TilingSpritePipe);

const options: Partial<RendererOptions> = {
  backgroundColor: '#0C161B',
  antialias: false,
  hello: false,
  // Milliseconds before an invisible texture is unloaded, and between two checks. The default of one minute lets
  // hundreds pile up when a player changes screens quickly.
  gcMaxUnusedTime: 20_000,
  gcFrequency: 10_000,
  // Everything needed is imported above. The rest, such as accessibility and events, isn't used.
  skipExtensionImports: true,
};

/** Creates a WebGL renderer, or a canvas renderer if the device has no WebGL. */
export async function createRenderer(): Promise<Renderer> {
  if (!unsafeEvalSupported()) await import('./without-eval');
  if (isWebGLSupported()) {
    try {
      const renderer = new WebGLRenderer();
      await renderer.init(options);
      renderer.canvas.addEventListener('webglcontextrestored', () => clearBoundTextures(renderer));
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
 * Works around a bug of PixiJS: after a lost WebGL context it assumes that texture units from the 17th on are still
 * bound, and their textures would stay black.
 */
function clearBoundTextures({ texture }: WebGLRenderer): void {
  (texture as unknown as { _boundTextures: unknown[] })._boundTextures.length = 0;
}
