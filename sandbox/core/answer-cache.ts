import { withoutBytes } from './saved-text';

/** Number of answers that are cached for each login. Clients send one request at a time. */
const maxAnswers = 4;
/** Number of logins whose answers are cached. */
const maxLogins = 4;

type Answers = Map<number, Uint8Array>;

export type SavedAnswers = [login: number, answers: [clientIndex: number, answer: Uint8Array][]][];

/**
 * Caches the last answers to a player by the number of the request. When a connection is lost, the client repeats its
 * last request: it gets the cached answer, and the request isn't carried out twice. Each login has answers of its own,
 * since every device counts its requests from 1.
 */
export class AnswerCache {
  /** Answers by the time of the login, the latest login last. */
  private readonly logins: Map<number, Answers>;
  private answers: Answers;

  constructor(saved: SavedAnswers = []) {
    this.logins = new Map(saved.map(([login, answers]) => [login, new Map(answers)]));
    this.answers = [...this.logins.values()].at(-1) ?? new Map();
  }

  find(clientIndex: number): Uint8Array | undefined {
    return this.answers.get(clientIndex);
  }

  add(clientIndex: number, answer: Uint8Array): void {
    this.answers.set(clientIndex, answer);
    evictOldest(this.answers, maxAnswers);
  }

  /**
   * Selects the answers of a login. Must be called whenever a client logs in. A client that reconnects continues its
   * count of requests. A restarted client begins with 1 again, so the old answers are dropped.
   *
   * @param login time at which the account logged in
   */
  selectLogin(login: number, clientIndex: number): void {
    const known = this.logins.get(login);
    const comesBack = known && Math.max(0, ...known.keys()) < clientIndex;
    this.answers = comesBack ? known : new Map();
    this.logins.delete(login);
    this.logins.set(login, this.answers);
    evictOldest(this.logins, maxLogins);
  }

  toJSON(): unknown {
    return withoutBytes([...this.logins].map(([login, answers]) => [login, [...answers]]));
  }
}

function evictOldest(map: Map<number, unknown>, maxSize: number): void {
  const [oldest] = map.keys();
  if (map.size > maxSize) map.delete(oldest);
}
