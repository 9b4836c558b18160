import type { ChildData, ComponentData, PackageData } from '#platform/ui/design-data';

/** Drawings of caravans, by the last part of their packages' names. */
const drawings: Readonly<Record<string, string | undefined>> = {
  一级: 'map/caravan-1',
  二级: 'map/caravan-2',
  三级: 'map/caravan-3',
  四级: 'map/caravan-4',
  五级: 'map/caravan-5',
  六级: 'realm/caravan-6',
  黄金: 'realm/gold-camel',
};

/** Size of a caravan's component. */
const box = { width: 220, height: 180 };
/** Scale of a caravan in its drawing's units. */
const scale = 1.08;
/** Additional scale on showcase screens. */
const large = 2.4;

/** Builds the package of a caravan such as `soldierAni_骆驼_三级`. Returns `undefined` for other names. */
export function caravanPackage(name: string): PackageData | undefined {
  const drawing = drawings[name.replace(/^soldierAni_骆驼_/, '')];
  if (!drawing) return undefined;
  return {
    组件_待机: caravan(`${drawing}/stand`, 1),
    组件_待机_大: caravan(`${drawing}/stand`, large),
    组件_跑步: caravan(`${drawing}/walk`, 1),
  };
}

function caravan(clip: string, size: number): ComponentData {
  const [width, height] = [box.width * size, box.height * size];
  const frames: ChildData = {
    kind: 'clip',
    name: 'n0',
    clip: `caravan/${clip}/${(scale * size).toFixed(2)}`,
    box: [0, 0, width, height],
    playing: false,
  };
  return { width, height, controllers: { c1: ['亮', '暗'] }, transitions: {}, children: [frames] };
}
