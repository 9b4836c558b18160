import { createHmac, randomBytes, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';
import { minute } from './durations';
import { refuse } from './refusal';

/** Of names and passwords. */
const maxLength = 64;
/** So often a minute somebody may guess the password of an account. */
const maxAttempts = 10;

interface Account {
  id: number;
  /** Under which the client knows the account of a channel's user. Others go by their id. */
  openId?: string;
  name: string;
  /** When it was registered, in milliseconds. */
  created: number;
  /** Of the password, which itself is kept nowhere. */
  hash: string;
  salt: string;
}

export interface SavedAccounts {
  list: Account[];
  secret: string;
}

/** The accounts of the built-in account service. */
export class Accounts {
  private readonly list: Account[];
  /** Makes the signs with which clients prove that they logged in. */
  private readonly secret: string;
  /** When somebody tried to log in to an account, since he last did. */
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

  /** What a client shows the game server to prove that the account logged in at that time. */
  signatureOf(account: Account, time: number): string {
    return this.sign(`${account.id} ${time}`);
  }

  /** The same in one text that tells the time, too. */
  tokenOf(account: Account, time: number): string {
    return `${time}.${this.signatureOf(account, time)}`;
  }

  /** Proves that a text was written here. */
  sign(text: string): string {
    return createHmac('sha256', this.secret).update(text).digest('hex');
  }

  /** @param openId an account's id, as the client knows it */
  find(openId: string): Account | undefined {
    return this.list.find(account => (account.openId ?? String(account.id)) === openId);
  }

  /** The account of a channel's user, who gets one when he comes for the first time. */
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
   * The account that a client has logged in to, and when. The request is refused when it has not.
   *
   * @param sign what the account service has given it, or the passport of the center server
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

/** The hash of a password. It takes a while, in which the game goes on. */
async function hashOf(password: string, salt: string): Promise<string> {
  return (await derive(password, salt, 32)).toString('hex');
}

export function areEqual(text: string, other: string): boolean {
  const [bytes, otherBytes] = [Buffer.from(text), Buffer.from(other)];
  return bytes.length === otherBytes.length && timingSafeEqual(bytes, otherBytes);
}
