import type { AttributeEffect, Condition, Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

/** Effect of an event. Its kind determines which fields it has. */
interface EpicEffect {
  /** `talk` for a conversation. */
  type?: string;
  talkId?: number;
  /** Destination of a portal: column and row, separated by `_`. */
  position?: string;
  reward?: Goods[];
  /** Heroes one of whom joins the player. */
  randomMonster?: { refId: number; star: number; level: number }[];
  npcRefId?: number;
  /** Events that must be completed before the way opens. */
  opensAfter?: number[];
}

declare module '../ref-rows' {
  interface Settings {
    epicConfigRef: {
      /** Maximum power of a friend's hero, in thousandths of the player's strongest one. */
      friendTopRatio: number;
      friendNumber: number;
    };
  }

  interface RefRows {
    epicStageRef: {
      refId: number;
      name: string;
      desc: string;
      picUrl: string;
      ziUrl: string;
      backUrl: string;
      mapId: string;
      initX: number;
      initY: number;
      posY: number;
      talkId?: number;
      /** The first reward is the badge that players want most. */
      reward: Goods[];
      openNeed: Condition[];
    };
    /** Positions of the events. An event is hidden until `preEventRefId` is completed. */
    epicGridRef: {
      stageRefId: number;
      gridX: number;
      gridY: number;
      eventRefId: number;
      preEventRefId: number;
    };
    epicEventRef: {
      refId: number;
      model: number;
      /** Picture or unit. For a roadblock, a second picture after `|` shows it open. */
      aniUrl: string;
      clickEffect: EpicEffect[];
    };
    epicNpcRef: { refId: number; stageRefId: number };
    epicTalkRef: {
      refId: number;
      desc: { params: { tlTalk: TalkLine[] } }[];
    };
    /** Buffs that last for one expedition. */
    epicBuffRef: {
      refId: number;
      name: string;
      desc: string;
      icon: string;
      quality: number;
      effect: AttributeEffect[];
    };
    /** Maps in the format of `tile-map-util.ts`. */
    epicModelRef: { mapId: string; cells: string };
  }
}

/** A line of a conversation. Without a portrait the player speaks. */
export interface TalkLine {
  desc: string;
  icon?: string;
  name?: string;
  /** Minimum display time in milliseconds. */
  delay?: number;
}

export const rules: TableRules = {
  epicStageRef: { refersTo: { talkId: 'epicTalkRef' } },
  epicGridRef: {
    id: ['stageRefId', 'gridX', 'gridY', 'eventRefId'],
    refersTo: { stageRefId: 'epicStageRef', eventRefId: 'epicEventRef', preEventRefId: 'epicEventRef' },
  },
  epicModelRef: { id: ['mapId'] },
  epicNpcRef: { refersTo: { stageRefId: 'stage' } },
};
