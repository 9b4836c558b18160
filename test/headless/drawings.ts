import { type Canvas, createCanvas, loadImage } from '@napi-rs/canvas';
import { drawingFolders, readDrawings } from '#design/drawings/read-drawings';
import { type DrawingHost, type DrawnPicture, setDrawingHost } from '#platform/look/drawings/drawing-host';

type Folder = ReturnType<typeof readDrawings>;

let packs: DrawingHost['packs'] | undefined;

function pick<Key extends 'box' | 'markup'>(folder: Folder, key: Key): Record<string, Folder[string][Key]> {
  return Object.fromEntries(Object.entries(folder).map(([name, drawing]) => [name, drawing[key]]));
}

setDrawingHost({
  get packs() {
    packs ??= drawingFolders().map(folder => {
      const drawings = readDrawings(folder);
      return { folder, boxes: pick(drawings, 'box'), load: async () => pick(drawings, 'markup') };
    });
    return packs;
  },
  density: 1,
  draw: async svg => {
    const image = await loadImage(Buffer.from(svg));
    const canvas: Canvas = createCanvas(image.width, image.height);
    canvas.getContext('2d').drawImage(image, 0, 0);
    return canvas as unknown as DrawnPicture;
  },
});
