import { Rectangle, Texture } from 'pixi.js';
import type { Picture } from '#platform/ui/picture';
import { ResourceMgr } from './resource-mgr';

type Callback = (image: Picture) => void;

/** A picture object as large as the picture of this name. */
export async function newGImage(resourceName: string, callback?: Callback): Promise<Picture> {
  const texture = await ResourceMgr.load(resourceName);
  const image = await createImage(texture ?? Texture.EMPTY);
  callback?.(image);
  return image;
}

/** The same for one frame of an atlas. Without the atlas the object is empty and nobody is called back. */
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

/** A picture object that shows a part of a texture, placed by its centre. */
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
  // The first loading screen does not wait for the toolkit.
  const { Picture } = await import('#platform/ui/picture');
  const image = new Picture();
  image.setSize(texture.width, texture.height);
  image.texture = texture;
  return image;
}
