import { Container, NineSliceSprite, type Texture } from 'pixi.js';

const width = 620;
const frameInsets = { topHeight: 6, bottomHeight: 6, leftWidth: 20, rightWidth: 20 };

/** A progress bar that fills from the left. Its origin is its centre. */
export class LoadingBar extends Container {
  private readonly bar: NineSliceSprite;
  private filled = 0;

  constructor(frame: Texture, bar: Texture) {
    super({ label: 'pb_frame' });
    this.addChild(new NineSliceSprite({ texture: frame, ...frameInsets, width, anchor: 0.5 }));
    this.bar = new NineSliceSprite({ label: 'pb_bar', texture: bar, ...frameInsets, visible: false });
    this.bar.position.set(-width / 2, -bar.height / 2);
    this.addChild(this.bar);
  }

  /** Filled share, from 0 to 1. */
  get fill(): number {
    return this.filled;
  }
  set fill(fill: number) {
    this.filled = fill;
    this.bar.width = width * fill;
    // Below this width the round ends of the bar would overlap.
    this.bar.visible = this.bar.width >= frameInsets.leftWidth + frameInsets.rightWidth;
  }
}
