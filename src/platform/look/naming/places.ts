/** Drawings of places by words in a name. The first match counts. */
const places: readonly (readonly [words: RegExp, drawing: string])[] = [
  [/登录/, 'login/back'],
  [/江|河|湖|海|水|舟|船|渡|赤壁/, 'field/river'],
  [/沙|漠|火|骆驼|商道/, 'field/desert'],
  [/雪|冰|长城|关/, 'field/snow'],
  [/林|竹|花|园/, 'field/forest'],
  [/墓|宫|神|魔|魂|塔|殿|坛|矿/, 'field/tomb'],
  [/草原|牧|马/, 'field/grassland'],
];

/** Returns the drawing of the place in a name. Default: a plain in front of a city. */
export function placeOf(name: string): string {
  return places.find(([words]) => words.test(name))?.[1] ?? 'field/plain';
}
