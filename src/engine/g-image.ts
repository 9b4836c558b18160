import { Rectangle, Texture } from 'pixi.js';
import type { Picture } from '#platform/ui/picture';
import { ResourceMgr } from './resource-mgr';

type Callback = (image: Picture) => void;

/** Creates a picture object with the size of the named picture. */
export async function newGImage(resourceName: string, callback?: Callback): Promise<Picture> {
  const texture = await ResourceMgr.load(resourceName);
  const image = await createImage(texture ?? Texture.EMPTY);
  callback?.(image);
  return image;
}

/**
 * Creates a picture object from one frame of an atlas. If the atlas doesn't load, the object is empty and the callback
 * isn't called.
 */
export async function newGImageFrameAtlas(
  frameName: string,
  atlasName: string,
  callback?: Callback,
): Promise<Picture> {
  const texture = await ResourceMgr.load(`${atlasName}/${frameName}`);
  const image = await createImage(texture ?? Texture.EMPTY);
  if (texture) callback?.(image);
  return image;
}

/** Creates a picture object from a part of a texture, with its pivot in the centre. */
export async function newGImageByTexture2D(
  texture: Texture,
  x: number,
  y: number,
  width: number,
  height: number,
): Promise<Picture> {
  const part = new Texture({ source: texture.source, frame: new Rectangle(x, y, width, height) });
  const image = await createImage(part);
  image.setPivot(0.5, 0.5, true);
  return image;
}

async function createImage(texture: Texture): Promise<Picture> {
  // Imported late, so that the first loading screen doesn't wait for the UI toolkit.
  const { Picture } = await import('#platform/ui/picture');
  const image = new Picture();
  image.setSize(texture.width, texture.height);
  image.texture = texture;
  return image;
}
