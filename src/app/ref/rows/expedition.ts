import type { AttributeEffect, Condition, Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

/** What an event does. Which of these it has depends on its kind. */
interface EpicEffect {
  /** `talk` for what is said. */
  type?: string;
  talkId?: number;
  /** Where a ring of stones leads: column and row, joined by `_`. */
  position?: string;
  reward?: Goods[];
  /** Heroes of whom one joins the player. */
  randomMonster?: { refId: number; star: number; level: number }[];
  npcRefId?: number;
  /** What has to have happened before the way is free. */
  opensAfter?: number[];
}

declare module '../ref-rows' {
  interface Settings {
    epicConfigRef: {
      /** In thousandths of the player's own strongest hero. */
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
      /** The first is the badge for which players come. */
      reward: Goods[];
      openNeed: Condition[];
    };
    /** Where events happen. One that waits for another isn't seen before. */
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
      /** A picture or a unit; for what bars a way a second picture after `|`, once it is open. */
      aniUrl: string;
      clickEffect: EpicEffect[];
    };
    epicNpcRef: { refId: number; stageRefId: number };
    epicTalkRef: {
      refId: number;
      desc: { params: { tlTalk: TalkLine[] } }[];
    };
    /** Gifts that last for a journey. */
    epicBuffRef: {
      refId: number;
      name: string;
      desc: string;
      icon: string;
      quality: number;
      effect: AttributeEffect[];
    };
    /** The lands, as `tile-map-util.ts` reads them. */
    epicModelRef: { mapId: string; cells: string };
  }
}

/** Something that is said. Without a portrait it is the player who speaks. */
export interface TalkLine {
  desc: string;
  icon?: string;
  name?: string;
  /** Milliseconds that it stays at least. */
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
