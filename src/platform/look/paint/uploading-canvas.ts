import { CanvasSource, ExtensionType, extensions, type GLTextureUploader } from 'pixi.js';

type UploadArguments =
  Parameters<GLTextureUploader['upload']> extends [unknown, ...infer Rest] ? Rest : never;

const uploadMethod = 'own-canvas';

/** A canvas source with its own method of uploading to the graphics card. */
export abstract class UploadingCanvas extends CanvasSource {
  override uploadMethodId = uploadMethod;

  /** Called by the renderer with the texture bound. The argument after the texture is the WebGL context. */
  abstract upload(...target: UploadArguments): void;
}

// Must be registered before the renderer is created.
extensions.add({
  extension: { type: ExtensionType.TextureUploaderWebGL, name: uploadMethod },
  id: uploadMethod,
  upload: (source: UploadingCanvas, ...target: UploadArguments) => source.upload(...target),
});
