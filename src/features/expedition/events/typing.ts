const framesPerLetter = 2;

/** Typewriter effect for a text with tags. A tag appears as a whole, together with the letter before it. */
export class Typing {
  isDone = false;
  private cursor = 0;
  private frame = 0;

  constructor(private readonly text: string) {}

  /** Returns the text from this frame on, or `undefined` if it doesn't change. */
  nextFrame(): string | undefined {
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
