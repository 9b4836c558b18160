/** How a channel reacts to requests: it accepts, refuses, or never answers. */
export type Mood = 'willing' | 'refusing' | 'silent';

export interface DoubleUser {
  readonly uid: string;
  readonly token: string;
}

/** A purchase as the host's script reports it, with the price in yuan. Some hosts don't report the product. */
export interface DoublePayment {
  readonly orderId: string;
  readonly productId?: string;
  readonly amount?: number;
}

/**
 * The channel behind the test double of a host. It logs in and pays at the stand-in server, which verifies tokens and
 * delivers confirmed orders. The double of a host only translates to the host's API:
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
  /** Real milliseconds before each answer. */
  delay = 0;
  /** Calls that the channel has received, by the names that the double gives them. */
  readonly heard: { name: string; value: unknown }[] = [];

  /** @param device - unique id of the device */
  constructor(private readonly device = 'test') {}

  hear(name: string, value?: unknown): void {
    this.heard.push({ name, value });
  }

  /** Value of the last call with this name. */
  last(name: string): unknown {
    return this.heard.findLast(told => told.name === name)?.value;
  }

  /** Calls back with the user, or with `undefined` if the channel refuses. */
  logIn(answer: (user: DoubleUser | undefined) => void): void {
    this.hear('login');
    void this.answer(() => post<DoubleUser>('/channel/login', { device: this.device }), answer);
  }

  /** Calls back with whether the payment succeeded. The order service has been notified by then. */
  pay(payment: DoublePayment, answer: (isPaid: boolean) => void): void {
    this.hear('pay', payment);
    const confirm = async () => (await post<{ status: number }>('/channel/pay', payment)).status === 1;
    void this.answer(confirm, isPaid => answer(!!isPaid));
  }

  /** Accepts, refuses or never answers, depending on `mood`. */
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
