import { accoutConnect, type SDK_TYPE } from '#app/game/sdk/sdk-type';
import { areEqual } from './accounts';
import type { World } from './world';

/** A user of a channel. One simulated channel stands in for all: it identifies users by their devices. */
interface ChannelUser {
  /** Digits only, as at some channels. */
  readonly uid: string;
  readonly token: string;
}

/** @param device a text that is unique to the device */
export function userOn({ accounts }: World, device: string): ChannelUser {
  const uid = String(Number.parseInt(accounts.sign(`device ${device}`).slice(0, 12), 16));
  return { uid, token: `${uid}.${accounts.sign(`user ${uid}`)}` };
}

/** Returns the user's id from a token, or `undefined` if the token is forged. */
export function uidOf({ accounts }: World, token: string): string | undefined {
  const [uid, seal = ''] = token.split('.');
  return areEqual(seal, accounts.sign(`user ${uid}`)) ? uid : undefined;
}

/**
 * Returns the id by which the center server and the game servers know a user. It is signed, so clients can't forge it.
 */
export function openIdOf({ accounts }: World, userType: SDK_TYPE, uid: string): string {
  const name = `${accoutConnect[userType] ?? userType}-${uid}`;
  return `${name}-${accounts.sign(name)}`;
}

export function isOpenId({ accounts }: World, openId: string): boolean {
  const [userType, uid, seal = ''] = openId.split('-');
  return areEqual(seal, accounts.sign(`${userType}-${uid}`));
}
