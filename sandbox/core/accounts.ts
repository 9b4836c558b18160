import { createHmac, randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';
import { refuse } from './refusal';

export interface Account {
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

  constructor(
    private readonly onChange: () => void,
    { list = [], secret = randomBytes(32).toString('hex') }: Partial<SavedAccounts> = {},
  ) {
    this.list = list;
    this.secret = secret;
  }

  register(name: string, password: string, now: number): Account {
    if (!name || !password) refuse('请输入账号密码!');
    if (this.list.some(account => account.name === name)) refuse('账号已存在');
    const salt = randomBytes(16).toString('hex');
    const account = { id: 1001 + this.list.length, name, created: now, hash: hashOf(password, salt), salt };
    this.list.push(account);
    this.onChange();
    return account;
  }

  login(name: string, password: string): Account {
    const account = this.list.find(account => account.name === name);
    if (!account || !areEqual(account.hash, hashOf(password, account.salt))) refuse('账号或密码错误');
    return account;
  }

  /** What a client shows the game server to prove that the account logged in at that time. */
  signOf(account: Account, time: number): string {
    return this.seal(`${account.id} ${time}`);
  }

  /** The same in one text that tells the time, too. */
  passportOf(account: Account, time: number): string {
    return `${time}.${this.signOf(account, time)}`;
  }

  /** Proves that a text was written here. */
  seal(text: string): string {
    return createHmac('sha256', this.secret).update(text).digest('hex');
  }

  /** @param openId an account's id, as the client knows it */
  find(openId: string): Account | undefined {
    return this.list.find(account => (account.openId ?? String(account.id)) === openId);
  }

  /** The account of a channel's user, who gets one when he comes for the first time. */
  ofChannel(openId: string, now: number): Account {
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

  isOfChannel(accountId: number): boolean {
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
    if (!account || !areEqual(own, this.signOf(account, Number(time)))) refuse('登录已失效，请重新登录');
    return { account, time: Number(time) };
  }

  toJSON(): SavedAccounts {
    return { list: this.list, secret: this.secret };
  }
}

function hashOf(password: string, salt: string): string {
  return scryptSync(password, salt, 32).toString('hex');
}

export function areEqual(text: string, other: string): boolean {
  const [bytes, otherBytes] = [Buffer.from(text), Buffer.from(other)];
  return bytes.length === otherBytes.length && timingSafeEqual(bytes, otherBytes);
}
