/** One request is on its way at a time, so the last answers are enough. */
const kept = 4;

/**
 * The last answers to a client by the numbers of its requests. When a connection is lost on the way, the client sends
 * the request again: it gets the old answer, and nothing is carried out twice.
 */
export class AnswerMemory {
  private readonly answers: Map<number, Uint8Array>;

  constructor(answers: readonly [number, Uint8Array][] = []) {
    this.answers = new Map(answers);
  }

  find(clientIndex: number): Uint8Array | undefined {
    return this.answers.get(clientIndex);
  }

  keep(clientIndex: number, answer: Uint8Array): void {
    this.answers.set(clientIndex, answer);
    const [oldest] = this.answers.keys();
    if (this.answers.size > kept) this.answers.delete(oldest);
  }

  /**
   * To be told of every login. A client that comes back goes on counting its requests; one that was started anew
   * begins with 1, and what was answered before is no business of its.
   */
  noteLogin(clientIndex: number): void {
    if (Math.max(0, ...this.answers.keys()) >= clientIndex) this.answers.clear();
  }

  toJSON(): unknown {
    return [...this.answers];
  }
}
