import { accoutConnect, type SDK_TYPE } from '#app/game/sdk/sdk-type';
import { areEqual } from './accounts';
import type { World } from './world';

/**
 * The users of the channels. One channel stands in for all: it knows its users by the devices they play on, and proves
 * them with tokens.
 */
interface ChannelUser {
  /** Digits only, as some channels have it. */
  readonly uid: string;
  readonly token: string;
}

/** @param device a text that only this device has */
export function userOn({ accounts }: World, device: string): ChannelUser {
  const uid = String(Number.parseInt(accounts.sign(`device ${device}`).slice(0, 12), 16));
  return { uid, token: `${uid}.${accounts.sign(`user ${uid}`)}` };
}

/** Gives the id of the user whom a token proves; nothing when it is not true. */
export function uidOf({ accounts }: World, token: string): string | undefined {
  const [uid, seal = ''] = token.split('.');
  return areEqual(seal, accounts.sign(`user ${uid}`)) ? uid : undefined;
}

/** The id under which the center server and the game servers know a user. Nobody can make one up. */
export function openIdOf({ accounts }: World, userType: SDK_TYPE, uid: string): string {
  const name = `${accoutConnect[userType] ?? userType}-${uid}`;
  return `${name}-${accounts.sign(name)}`;
}

export function isOpenId({ accounts }: World, openId: string): boolean {
  const [userType, uid, seal = ''] = openId.split('-');
  return areEqual(seal, accounts.sign(`${userType}-${uid}`));
}
