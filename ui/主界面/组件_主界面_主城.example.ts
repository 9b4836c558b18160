/*
 * Puts the city component into a fixed state for its example pictures. `fill` adds a team and
 * daylight to the scene, places the camera, then sets the pages of each building's name board and
 * area.
 */
import { cityBuildings } from '#app/game/main-city/buildings';
import { CityCamera } from '#app/game/main-city/city-camera';
import { CityLife } from '#app/game/main-city/life/city-life';
import type { Example } from '#design/example';
import { Component } from '#platform/ui/component';

interface State {
  /** Number of unlocked buildings. */
  open: number;
  /** Distance of the view from the middle of the city, in pixels. */
  offset: number;
  /**
   * Hour given to the daylight: 10 in `typical`, 21 in `fullest`.
   */
  hour: number;
}

/**
 * The first `open` entries of `cityBuildings` count as unlocked, so 10 opens indexes 0 to 9. A red
 * dot needs both `badges` and an unlocked building.
 */
function fill(city: Component, { open, offset, hour }: State): void {
  const scene = city.tm('overLayer', Component);
  const life = new CityLife(scene);
  life.showTeam(['赵云', '关羽', '诸葛亮', '张飞', '貂蝉']);
  life.update(0);
  life.daylight.show(hour);
  const camera = new CityCamera(city);
  camera.position = camera.middle + offset;
  camera.updateTargets();
  camera.follow(1000);
  for (const [index, { key, badges }] of cityBuildings.entries()) {
    const part = (name: string) => scene.children.map(layer => layer.find(name)).find(found => found)!;
    const nameBoard = part(`按钮_${key}`);
    for (const each of [nameBoard, part(`区域_${key}`)]) {
      each.setSelectedPage('状态', index < open ? '开启' : '未开启');
    }
    nameBoard.setSelectedPage('红点', badges && index < open ? '有' : '无');
  }
}

export default {
  typical: city => fill(city, { open: 10, offset: 0, hour: 10 }),
  fullest: city => fill(city, { open: cityBuildings.length, offset: 0, hour: 21 }),
} satisfies Example;
