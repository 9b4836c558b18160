import { createHmac, randomBytes, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';
import { minute } from './durations';
import { refuse } from './refusal';

/** Maximum length of names and passwords. */
const maxLength = 64;
/** Maximum password attempts per minute and account. */
const maxAttempts = 10;

interface Account {
  id: number;
  /** The user's id at the channel, for accounts that came from one. All other accounts are known by `id`. */
  openId?: string;
  name: string;
  /** Time of the registration, in milliseconds. */
  created: number;
  /** Salted hash of the password. The password itself isn't stored. */
  hash: string;
  salt: string;
}

export interface SavedAccounts {
  list: Account[];
  secret: string;
}

export class Accounts {
  private readonly list: Account[];
  /** Key of the HMACs that prove a login. */
  private readonly secret: string;
  /** Times of the login attempts since the last successful one, in milliseconds. */
  private readonly attempts = new Map<Account, number[]>();

  constructor(
    private readonly onChange: () => void,
    { list = [], secret = randomBytes(32).toString('hex') }: Partial<SavedAccounts> = {},
  ) {
    this.list = list;
    this.secret = secret;
  }

  async register(name: string, password: string, now: number): Promise<Account> {
    if (!name || !password) refuse('请输入账号密码!');
    if (Math.max(name.length, password.length) > maxLength) refuse('账号或密码过长');
    const salt = randomBytes(16).toString('hex');
    const hash = await hashOf(password, salt);
    if (this.list.some(account => account.name === name)) refuse('账号已存在');
    const account = { id: 1001 + this.list.length, name, created: now, hash, salt };
    this.list.push(account);
    this.onChange();
    return account;
  }

  async login(name: string, password: string, now: number): Promise<Account> {
    const account = this.list.find(account => account.name === name) ?? refuse('账号或密码错误');
    const recent = (this.attempts.get(account) ?? []).filter(time => time > now - minute);
    if (recent.length >= maxAttempts) refuse('尝试次数过多，请稍后再试');
    this.attempts.set(account, [...recent, now]);
    if (!areEqual(account.hash, await hashOf(password, account.salt))) refuse('账号或密码错误');
    this.attempts.delete(account);
    return account;
  }

  /** Returns the signature with which a client proves to the game server that the account logged in at that time. */
  signatureOf(account: Account, time: number): string {
    return this.sign(`${account.id} ${time}`);
  }

  /** Returns the time of the login and its signature in one text. */
  tokenOf(account: Account, time: number): string {
    return `${time}.${this.signatureOf(account, time)}`;
  }

  /** Returns the HMAC of a text. */
  sign(text: string): string {
    return createHmac('sha256', this.secret).update(text).digest('hex');
  }

  /** @param openId the account's id, as the client knows it */
  find(openId: string): Account | undefined {
    return this.list.find(account => (account.openId ?? String(account.id)) === openId);
  }

  /** Returns the account of a channel's user. Creates it at the first login. */
  channelAccount(openId: string, now: number): Account {
    const known = this.find(openId);
    if (known) return known;
    const account = { id: 1001 + this.list.length, openId, name: '', created: now, hash: '', salt: '' };
    this.list.push(account);
    this.onChange();
    return account;
  }

  isFirst(accountId: number): boolean {
    return this.list[0]?.id === accountId;
  }

  isChannelAccount(accountId: number): boolean {
    return this.list.some(({ id, openId }) => id === accountId && openId !== undefined);
  }

  /**
   * Returns the account that a client has logged in to, and the time of the login. Refuses the request if the signature
   * is wrong.
   *
   * @param sign result of `signatureOf` or `tokenOf`. The time in a token takes precedence over `loginTime`.
   */
  check(openId: string, loginTime: number, sign: string): { account: Account; time: number } {
    const account = this.find(openId);
    const [, time = loginTime, own] = /^(?:(\d+)\.)?(.*)$/.exec(sign)!;
    if (!account || !areEqual(own, this.signatureOf(account, Number(time)))) refuse('登录已失效，请重新登录');
    return { account, time: Number(time) };
  }

  toJSON(): SavedAccounts {
    return { list: this.list, secret: this.secret };
  }
}

const derive = promisify<string, string, number, Buffer>(scrypt);

/** Returns the hash of a password. Runs on another thread, since it takes a while. */
async function hashOf(password: string, salt: string): Promise<string> {
  return (await derive(password, salt, 32)).toString('hex');
}

export function areEqual(text: string, other: string): boolean {
  const [bytes, otherBytes] = [Buffer.from(text), Buffer.from(other)];
  return bytes.length === otherBytes.length && timingSafeEqual(bytes, otherBytes);
}
