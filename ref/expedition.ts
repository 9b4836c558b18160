/*
 * Turns the journeys into the tables of the expedition: stages, grid cells, events, battles, talks
 * and buffs. The events list comes first and gives each event its id, its place on the map and
 * helpers that resolve other marks of the same journey; most tables are then made from it. An
 * event shares its refId with its battle or talk row, which is how a click finds what it starts.
 * Map lookups run while this module loads, so a mark missing from a map stops it there.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { ExpeditionGridEvent } from '#app/enum/expedition';
import { AttributeType } from '#app/enum/fight';
import { Currency } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import { exitOf, placeOf } from './expedition-lands';
import { type JourneyEvent, journeys } from './shared/expedition-journeys';
import { helpText } from './shared/help-text';
import { badgeEssence } from './shared/hero-badge-goods';
import { powerAgainst, troop } from './shared/troops';

const { maxHp, atk, def, speed, critRate, dodgeRate } = AttributeType;

type EventRow = RefRow<'epicEventRef'>;
type GiftRow = RefRow<'epicBuffRef'>;

/** The events of all journeys, with their ids and positions. */
const events = journeys.flatMap(({ land, events }, index) =>
  Object.entries(events).map(([mark, journeyEvent], at) => ({
    stageRefId: index + 1,
    refId: eventId(index, mark),
    place: placeOf(land, mark),
    // Bound to this journey, so that a mark always means an event of the same map, although other
    // journeys may use the same letter.
    idOf: (other: string) => eventId(index, other),
    exitOf: (other: string) => exitOf(land, other),
    turn: at,
    journeyEvent,
  })),
);
/**
 * Derived from the list, so fields added there are known to the functions below.
 */
type Event = (typeof events)[number];

/**
 * A function declaration on purpose of order: events calls it while loading, above this line,
 * where a const would not be initialized yet.
 */
function eventId(journey: number, mark: string): number {
  // The first event of the second journey gets 2001. Ids follow the order of the marks in the
  // journey, so inserting or moving an event renumbers those after it.
  return (journey + 1) * 1000 + Object.keys(journeys[journey].events).indexOf(mark) + 1;
}

/**
 * Event 2001 is fought in stage 41002001.
 */
const battleId = ({ refId }: Event): number => 41_000_000 + refId;
/**
 * Ends in 999, apart from the event ids of the journey as long as it has fewer than 999 events.
 * Openings and talks share one table.
 */
const openingId = (journey: number): number => (journey + 1) * 1000 + 999;

/** The row of an event: its picture and its effect. */
function eventRow(event: Event): EventRow {
  const { refId, journeyEvent, idOf } = event;
  // Wraps the effect in a list of one. Without an effect the list holds an empty object, as for
  // statues and springs.
  const row = (model: ExpeditionGridEvent, aniUrl: string, effect: EventRow['clickEffect'][0] = {}) => {
    return { refId, model, aniUrl, clickEffect: [effect] };
  };
  const { monster, buff, npc, itemBox, roadBlock, hospital, wuguan, worship, transmit } = ExpeditionGridEvent;
  // There is no default case: with strict checks, a new kind of event fails to compile until it
  // gets a row here.
  switch (journeyEvent.kind) {
    case 'enemies':
      // npcRefId leads to the epicNpcRef row with the same id, and that one to the battle stage.
      return row(monster, `soldierAni_${leaderOf(journeyEvent)}_敌`, { npcRefId: refId });
    case 'talk':
      return row(npc, `soldierAni_${journeyEvent.figure}`, { type: 'talk', talkId: refId });
    case 'chest':
      return row(itemBox, 'field-map/chest', { reward: journeyEvent.goods });
    case 'hall': {
      const { heroes, star, level } = journeyEvent;
      // All heroes of a hall share one star and level.
      const randomMonster = heroes.map(hero => ({ refId: hero, star, level }));
      return row(wuguan, 'field-map/martial-hall', { randomMonster });
    }
    case 'ring': {
      // The target is a free cell beside the other mark, not the marked cell itself.
      const { x, y } = event.exitOf(journeyEvent.to);
      return row(transmit, 'field-map/teleport', { position: `${x}_${y}` });
    }
    case 'gate':
      // Two pictures in one text, divided by a bar, the locked one first. The marks in opensAfter
      // become ids below.
      return row(roadBlock, 'field-map/gate-locked|field-map/gate', {
        opensAfter: journeyEvent.opensAfter.map(idOf),
      });
    case 'shrine':
      return row(worship, 'field-map/shrine', { reward: journeyEvent.goods });
    case 'statue':
      return row(buff, 'field-map/statue');
    case 'spring':
      return row(hospital, 'field-map/spring');
  }
}

function leaderOf({ army, captain }: Extract<JourneyEvent, { kind: 'enemies' }>): string {
  // Without a captain, the army's spearman stands for the group, both in the picture and in the
  // name of the battle.
  return captain ?? `${army}枪兵`;
}

const fights = events.flatMap(event => {
  const { journeyEvent } = event;
  // Puts journeyEvent in again after the check, so that its type is narrowed to enemies and army,
  // captain and growth can be read without another test.
  return journeyEvent.kind === 'enemies' ? [{ ...event, journeyEvent }] : [];
});
const talks = events.flatMap(({ refId, journeyEvent }) =>
  journeyEvent.kind === 'talk' ? [{ refId, lines: journeyEvent.lines }] : [],
);

/**
 * The position gives the refId, counting from 1, so new gifts belong at the end. Values are
 * hundredths of a percent, 2000 for 20%, and the texts repeat them by hand. Crit and dodge rate
 * use incValue, the other attributes addValue.
 */
const gifts: Omit<GiftRow, 'refId'>[] = [
  {
    name: '破军',
    desc: '全队攻击提高20%',
    icon: '技能_破军',
    quality: 5,
    effect: [{ type: atk, addValue: 2000 }],
  },
  {
    name: '磐石',
    desc: '全队防御提高30%',
    icon: '技能_心如磐石',
    quality: 4,
    effect: [{ type: def, addValue: 3000 }],
  },
  {
    name: '厚土',
    desc: '全队生命提高20%',
    icon: '技能_固本',
    quality: 4,
    effect: [{ type: maxHp, addValue: 2000 }],
  },
  {
    name: '疾风',
    desc: '全队速度提高25%',
    icon: '技能_疾风',
    quality: 3,
    effect: [{ type: speed, addValue: 2500 }],
  },
  {
    name: '鹰眼',
    desc: '全队暴击率提高20%',
    icon: '技能_鹰视雷霆',
    quality: 4,
    effect: [{ type: critRate, incValue: 2000 }],
  },
  {
    name: '流云',
    desc: '全队闪避率提高12%',
    icon: '技能_闪避',
    quality: 4,
    effect: [{ type: dodgeRate, incValue: 1200 }],
  },
  {
    name: '龙胆',
    desc: '全队攻击与防御提高15%',
    icon: '技能_龙',
    quality: 5,
    effect: [
      { type: atk, addValue: 1500 },
      { type: def, addValue: 1500 },
    ],
  },
];

/**
 * Diamonds and essence grow with the journey: the third gives 600 and 150. In the grid,
 * preEventRefId is 0 for events that wait for no other.
 */
export default {
  epicStageRef: journeys.map(({ land, name, desc, picture, badge, openNeed }, index) => {
    // Each map needs an @ for the start, or placeOf throws.
    const start = placeOf(land, '@');
    return {
      refId: index + 1,
      name,
      desc,
      picUrl: picture,
      ziUrl: `标题_${name}`,
      backUrl: 'map/capture-map',
      mapId: land,
      initX: start.x,
      initY: start.y,
      posY: 520,
      talkId: openingId(index),
      reward: [
        { refId: badge, number: 1 },
        { refId: Currency.diamonds, number: 200 * (index + 1) },
        { refId: badgeEssence, number: 50 * (index + 1) },
      ],
      openNeed,
    };
  }),

  epicGridRef: events.map(({ stageRefId, refId, place, journeyEvent, idOf }) => ({
    stageRefId,
    gridX: place.x,
    gridY: place.y,
    eventRefId: refId,
    preEventRefId: journeyEvent.after ? idOf(journeyEvent.after) : 0,
  })),

  epicEventRef: events.map(eventRow),

  epicNpcRef: fights.map(event => ({ refId: event.refId, stageRefId: battleId(event) })),

  stageRef_41: fights.map(event => {
    // This stageRefId is the number of the journey, from 1; the row's own stageRefId is the battle
    // id. The number picks the scene, so that list needs an entry per journey.
    const { journeyEvent, stageRefId, turn } = event;
    const { army, captain, growth } = journeyEvent;
    return {
      stageRefId: battleId(event),
      fightType: enumBattleType.Epic,
      stageName: leaderOf(journeyEvent),
      scene: [101, 103, 106][stageRefId - 1],
      pow: powerAgainst(growth),
      enemy: troop({ army, captain, growth, turn }),
    };
  }),

  epicTalkRef: [
    ...journeys.map(({ opening }, index) => ({ refId: openingId(index), lines: opening })),
    ...talks,
  ].map(({ refId, lines }) => ({ refId, desc: [{ params: { tlTalk: lines } }] })),

  epicBuffRef: gifts.map((gift, index) => ({ refId: index + 1, ...gift })),

  epicConfigRef: [
    { key: 'friendTopRatio', value: 1200 },
    { key: 'friendNumber', value: 2 },
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.juqingyuanzheng,
      '将军远征',
      '点选地格，即可行军；所到之处，迷雾散去。途中宝箱全部开启，即为通关，可得将军徽章。通关之地，每周一宝箱重现。',
      '武将的伤势不会自愈，阵亡者不能再战。饮灵泉可令全军恢复，放弃后重新出征亦可。',
      '石像赐福与演武堂武将，在本次远征中一直有效。每日可雇佣好友支援的武将。',
      '每有一名玩家通关，后来者全队攻击与生命提高10%，最多200%。',
    ),
  ],
} satisfies Tables;
