/** How a channel takes what it is asked: it does it, refuses, or never answers. */
export type Mood = 'willing' | 'refusing' | 'silent';

/** An account at the channel. */
export interface DoubleUser {
  readonly uid: string;
  readonly token: string;
}

/** What a host's own script tells of a purchase: the price in yuan. Some hosts are not told the product. */
export interface DoublePayment {
  readonly orderId: string;
  readonly productId?: string;
  readonly amount?: number;
}

/**
 * The channel behind the double of a host. It logs in and takes payments at the stand-in server, which asks it whether
 * a token is true and delivers what it confirms. The double of a host only says it in the host's own words:
 *
 * ```ts
 * export const someHost = (channel: ChannelDouble) => ({
 *   SomeSDK: {
 *     login: done => channel.logIn(user => done(user ? { code: 200, ...user } : { code: 1 })),
 *     pay: (request, done) => channel.pay({ orderId: request.cpOrderId }, isPaid => done({ isPaid })),
 *     report: role => channel.hear('report', role),
 *   },
 * });
 * ```
 */
export class ChannelDouble {
  mood: Mood = 'willing';
  /** Milliseconds of real time that each answer takes. */
  delay = 0;
  /** What it was told, by the names that the double gives. */
  readonly heard: { name: string; value: unknown }[] = [];

  /** @param device a text that only this device has */
  constructor(private readonly device = 'test') {}

  hear(name: string, value?: unknown): void {
    this.heard.push({ name, value });
  }

  /** What it was told last under a name. */
  last(name: string): unknown {
    return this.heard.findLast(told => told.name === name)?.value;
  }

  /** Answers with the user; with nothing when it refuses. */
  logIn(answer: (user: DoubleUser | undefined) => void): void {
    this.hear('login');
    void this.answer(() => post<DoubleUser>('/channel/login', { device: this.device }), answer);
  }

  /** Answers with whether the payment was made. The order service knows by then. */
  pay(payment: DoublePayment, answer: (isPaid: boolean) => void): void {
    this.hear('pay', payment);
    const confirm = async () => (await post<{ status: number }>('/channel/pay', payment)).status === 1;
    void this.answer(confirm, isPaid => answer(!!isPaid));
  }

  /** Answers by its mood. */
  async answer<Result>(
    act: () => Promise<Result>,
    answer: (result: Result | undefined) => void,
  ): Promise<void> {
    const { mood } = this;
    if (mood === 'silent') return;
    if (this.delay) await new Promise(resolve => setTimeout(resolve, this.delay));
    answer(mood === 'willing' ? await act() : undefined);
  }
}

async function post<Answer>(address: string, values: object): Promise<Answer> {
  const given = Object.entries(values).filter(([, value]) => value !== undefined);
  const response = await fetch(address, { method: 'POST', body: new URLSearchParams(given) });
  return (await response.json()) as Answer;
}
