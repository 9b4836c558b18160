/** A random event that changes a boat's speed. */
export interface Incident {
  refId: number;
  /** Contains a placeholder for the boat's name. */
  desc: string;
  /** Duration. */
  seconds: number;
  /** Default: 1. */
  speedFactor?: number;
  /** Distance that the boat drifts in this time, in place of its own speed. The direction is random. */
  drift?: number;
}

export const incidents: readonly Incident[] = [
  { refId: 1, desc: '{0}齐声击鼓，船速大增', seconds: 14, speedFactor: 1.6 },
  { refId: 2, desc: '{0}顺风扬帆，破浪而行', seconds: 18, speedFactor: 1.35 },
  { refId: 3, desc: '{0}被水草缠住了船桨', seconds: 12, speedFactor: 0.45 },
  { refId: 4, desc: '{0}的舵手走了神，船身打横', seconds: 10, speedFactor: 0.3 },
  { refId: 5, desc: '{0}遭遇神秘旋涡', seconds: 6, drift: 30 },
  { refId: 6, desc: '{0}的桨手吃了粽子，力气倍增', seconds: 12, speedFactor: 1.5 },
];
