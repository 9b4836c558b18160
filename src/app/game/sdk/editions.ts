import type { ChannelSDK } from './channel-sdk';
import type { SDKInterface } from './sdk-interface';
import type { SDK_TYPE } from './sdk-type';

type AdapterClass = new () => SDKInterface;

/** Adapters by class name. */
export type Adapters = Readonly<Record<string, AdapterClass>>;

/** User type of an edition, and settings that differ from the adapter's defaults, such as ids. */
type Edition<Settings> = { readonly userType: SDK_TYPE } & Partial<Settings>;

/**
 * Creates adapters for editions that differ from an existing adapter only in their settings:
 *
 * ```ts
 * export const adapters: Adapters = {
 *   MirraH5,
 *   ...editions(MirraH5, { PelkTamo2H5Sdk: { userType: SDK_TYPE.PELKTAMO2H5, appId: '782' }, … }),
 * };
 * ```
 */
export function editions<Settings extends object>(
  Base: new () => ChannelSDK<Settings>,
  list: Readonly<Record<string, Edition<Settings>>>,
): Adapters {
  return Object.fromEntries(
    Object.entries(list).map(([name, { userType, ...own }]) => {
      class EditionSDK extends Base {
        static __cname = name;

        override getUserType(): SDK_TYPE {
          return userType;
        }

        protected override readonly edition = own as unknown as Partial<Settings>;
      }
      return [name, EditionSDK];
    }),
  );
}
