import { pendingDrawings } from '#platform/look/drawings/draw-queue';
import { Component } from '#platform/ui/component';
import { Cranes } from './cranes';
import { Crowd } from './crowd';
import { Daylight } from './daylight';
import { MovingPictures } from './moving-pictures';
import { figureOf, type Person } from './pedestrian';

interface Road {
  readonly layer: string;
  /** Scale of the figures. */
  readonly size: number;
  readonly people: readonly Person[];
}

const sage = (name: string): Person => ({ name, kind: 'sage' });
const lady = (name: string): Person => ({ name, kind: 'lady' });
const warrior = (name: string): Person => ({ name, kind: 'war' });

const roads: readonly Road[] = [
  { layer: '超远景', size: 0.34, people: [sage('棋士'), lady('侍女'), warrior('猎户')] },
  {
    layer: '远景',
    size: 0.46,
    people: [warrior('更夫'), sage('茶客'), lady('织女'), warrior('车夫'), sage('卦师'), lady('桑女')],
  },
  {
    layer: '中景',
    size: 0.46,
    people: [
      sage('学子'),
      { name: '老兵', kind: 'war', hasCart: true },
      lady('酒娘'),
      sage('说书人'),
      warrior('船夫'),
      lady('侍女'),
      sage('掌柜'),
    ],
  },
];

/** Draws the city's figures in advance. They stay cached for a while. */
export async function drawPeople(): Promise<void> {
  const figures = roads.flatMap(({ size, people }) => people.map(person => figureOf(person, size)));
  await pendingDrawings();
  for (const figure of figures) figure.destroy();
}

/** Where the player's own heroes walk, and their scale. */
const promenade = { layer: '中景', stretch: [0.32, 0.68], size: 0.6 } as const;

/** Animates the city: people, cranes, flags, clouds, smoke and light. */
export class CityLife {
  private readonly pictures: MovingPictures;
  private readonly cranes: Cranes;
  private readonly crowds: readonly Crowd[];
  readonly daylight: Daylight;

  /** @param scene - component with the city's layers */
  constructor(private readonly scene: Component) {
    this.pictures = new MovingPictures(scene);
    this.cranes = new Cranes(scene.tm('超远景3.flock', Component), scene.tm('超远景3', Component));
    this.crowds = roads.map(
      ({ layer, size, people }) => new Crowd(scene.tm2(`${layer}.road`, Component), people, size),
    );
    this.daylight = new Daylight(scene);
  }

  /**
   * Lets the player's heroes walk among the people.
   *
   * @param names - names of their figures
   */
  showTeam(names: readonly string[]): void {
    const { layer, stretch, size } = promenade;
    const crowd = this.crowds[roads.findIndex(road => road.layer === layer)];
    crowd.setGuests(
      names.map(name => ({ name, stretch })),
      size,
    );
  }

  /** @param elapsed - milliseconds */
  update(elapsed: number): void {
    this.pictures.update(elapsed);
    this.cranes.update(elapsed);
    this.daylight.update(elapsed);
    for (const crowd of this.crowds) crowd.update(elapsed, this.scene.width);
  }
}
