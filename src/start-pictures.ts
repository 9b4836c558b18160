import { loadPictureFile, type PictureSize } from '#platform/host/picture-file';
import type { ResourceSource } from '#platform/host/resources';
import background from '../art/login/back.svg?url';
import bar from '../art/login/loading-bar.svg?url';
import frame from '../art/login/loading-frame.svg?url';

/** The height fits the tallest phones. `lift` moves the picture up, away from the lines of text. */
const backgroundSize = { width: 720, height: 1600, resolution: 1.5, lift: 28 };
const barSize = { width: 60, height: 32, resolution: 2 };

type File = [address: string, size: PictureSize];

const backgroundFile: File = [background, backgroundSize];
const files: Record<string, File> = {
  登录_背景2: backgroundFile,
  登录_背景_武将集结: backgroundFile,
  '登录_九宫_加载底01(1)': [frame, barSize],
  '登录_加载条01(1)': [bar, barSize],
};

const loading = new Map<File, ReturnType<typeof loadPictureFile>>();

/** Pictures of the first loading screen, which shows before the game's drawings are loaded. */
export const startPictures: ResourceSource<'picture'> = path => {
  const file = files[path.replace('res/uiIcon/', '')];
  if (!file) return undefined;
  const picture = loading.get(file) ?? loadPictureFile(...file);
  loading.set(file, picture);
  picture.catch(() => loading.delete(file));
  return picture;
};
