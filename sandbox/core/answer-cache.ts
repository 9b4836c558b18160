import { withoutBytes } from './saved-text';

/** One request is on its way at a time, so the last answers are enough. */
const maxAnswers = 4;
/** So many devices can take turns. */
const maxLogins = 4;

type Answers = Map<number, Uint8Array>;

/** As the state file has them. */
export type SavedAnswers = [login: number, answers: [clientIndex: number, answer: Uint8Array][]][];

/**
 * The last answers to a player by the numbers of his requests. When a connection is lost on the way, the client sends
 * the request again: it gets the old answer, and nothing is carried out twice. Each login to the account has its own,
 * since another device counts its requests anew.
 */
export class AnswerCache {
  /** The latest login last. */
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
   * To be told whenever a client enters. One that comes back goes on counting its requests; one that was started anew
   * begins with 1, and what was answered before is no business of its.
   *
   * @param login - when its account logged in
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
