import type { MessageName, Messages } from './proto/messages';
import { ScriptObject } from './script-object';

/**
 * The collections of server records that the client keeps, by record name and then by key. The generated getters
 * of `CacheMgrGen` read from here.
 */
export abstract class GameCacheMgr extends ScriptObject {
  static override __cname = 'GameCacheMgr';

  /** The record with that key; without a key, the only record of its kind. */
  abstract get<Name extends MessageName>(name: Name, key?: string | number): Messages[Name] | undefined;

  /** The record whose key fields equal these, for records that have more than one. */
  abstract get2<Name extends MessageName>(
    name: Name,
    keys: Partial<Messages[Name]>,
  ): Messages[Name] | undefined;

  /** Every record of that kind. */
  abstract getValues<Name extends MessageName>(name: Name): Messages[Name][];
}
