import type { Condition, Goods, SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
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
      reward: Goods[];
      openNeed: Condition[];
    };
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
      aniUrl: string;
      clickEffect: {
        type?: string;
        talkId?: number;
        position?: string;
        reward?: Goods[];
        randomMonster?: { refId: number; star: number; level: number }[];
        npcRefId?: number;
      }[];
    };
    epicNpcRef: { refId: number; stageRefId: number };
    epicTalkRef: {
      refId: number;
      desc: { params: { tlTalk: { desc: string; icon?: string; name: string; delay: number }[] } }[];
    };
    epicConfigRef: SettingRow;
  }
}

export const rules: TableRules = {
  epicStageRef: { refersTo: { talkId: 'epicTalkRef' } },
  epicGridRef: {
    id: ['stageRefId', 'gridX', 'gridY'],
    refersTo: { stageRefId: 'epicStageRef', eventRefId: 'epicEventRef' },
  },
  epicNpcRef: { refersTo: { stageRefId: 'stage' } },
};
