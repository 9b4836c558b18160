import { SDK_TYPE } from './sdk-type';

/** Names of channels that don't belong to one of the two aggregators, by user type. */
const ownNames: Readonly<Record<number, string | undefined>> = {
  0: 'Zelt',
  1: undefined,
  2: undefined,
  100: 'midas',
  101: 'VeskoH5',
  102: 'VeskoAndroid',
  103: 'VeskoDorn',
  104: 'VeskoDorn2',
  105: 'VeskoTessane',
  106: 'VeskoIOS',
  107: 'Vesko',
  108: 'Weixin',
  109: 'Oppo',
  110: 'Vivo',
  111: 'Xiaomi',
  112: 'Tmwh5',
  113: 'VeskoDornTap',
  114: 'VeskoDornBzhan',
  115: 'Tmw4399',
  116: 'VeskoZhiBo',
  117: 'QuorinH5',
  118: 'VeskoZhiBoIOS',
  119: 'DornXcx',
  120: 'DornH5',
  121: 'GfZhiBo',
  122: 'VeskoDouyin',
  123: 'MirraAndroid',
  124: 'VeskoGfH5',
  1003: 'DornXcx',
  1007: 'Vesko',
  2007: 'Meituan',
};

const userTypes = Object.values(SDK_TYPE).filter(type => typeof type === 'number');

/**
 * The order service's names of channels, by "id_" and user type, such as `SDK_TYPE_NAME.id_108`. Some user types have
 * no entry.
 */
export const SDK_TYPE_NAME: Readonly<Record<string, string | undefined>> = Object.fromEntries(
  [...userTypes, 1003].flatMap(type => {
    const name = type in ownNames ? ownNames[type] : nameOfAggregator(type);
    return name ? [[`id_${type}`, name]] : [];
  }),
);

function nameOfAggregator(type: number): string {
  return type >= SDK_TYPE.QuickMARO3Blend ? 'Quick' : 'Mirra';
}
