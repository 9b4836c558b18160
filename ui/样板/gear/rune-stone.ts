import { type Element, picture, shape, stack, use } from '#design';
import { inset } from '../../公用0组件/cell';

/** A rune in a stone. Code sets the rune's icon in the child `name`. */
export const runeStone = (name: string, size: number, place: object = {}): Element => {
  const edge = Math.round(size * 0.27);
  return stack({ width: size, height: size, ...place }, [
    shape('halo', { ...inset(-size * 0.12), alpha: 0.35 }),
    picture('gear/rune', inset(0)),
    use(name, 'ui://公用0组件/公用_道具_all', inset(edge)),
  ]);
};
