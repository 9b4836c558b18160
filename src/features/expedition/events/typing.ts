/** A letter comes with every second frame. */
const framesPerLetter = 2;

/** A text that is written letter by letter. Its marks come whole, each together with the letter before it. */
export class Typing {
  isDone = false;
  private cursor = 0;
  private frame = 0;

  constructor(private readonly text: string) {}

  /** What is seen from this frame on; nothing where that doesn't change. */
  turn(): string | undefined {
    const { text, frame } = this;
    this.frame = (frame + 1) % framesPerLetter;
    if (frame || this.isDone) return undefined;
    if (this.cursor > text.length) {
      this.isDone = true;
      return undefined;
    }
    const markEnd = text[this.cursor] === '[' ? text.indexOf(']', this.cursor) : -1;
    if (markEnd >= 0) this.cursor = markEnd + 1;
    const seen = text.slice(0, this.cursor);
    this.cursor++;
    return seen;
  }
}
