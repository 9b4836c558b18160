import { CanvasSource, ExtensionType, extensions, type GLTextureUploader } from 'pixi.js';

type UploadArguments =
  Parameters<GLTextureUploader['upload']> extends [unknown, ...infer Rest] ? Rest : never;

const uploadMethod = 'own-canvas';

/** A canvas that sends its pixels to the graphics card in its own way. */
export abstract class UploadingCanvas extends CanvasSource {
  override uploadMethodId = uploadMethod;

  /** Called by the renderer, with the texture bound. The first argument after that texture is the WebGL context. */
  abstract upload(...target: UploadArguments): void;
}

// A renderer knows only the methods that were added before it is made.
extensions.add({
  extension: { type: ExtensionType.TextureUploaderWebGL, name: uploadMethod },
  id: uploadMethod,
  upload: (source: UploadingCanvas, ...target: UploadArguments) => source.upload(...target),
});
