/** States of a server, and their colours on teal. */
export const serverStates = ['流畅', '火爆', '爆满', '维护'] as const;

export const stateColours: Readonly<Record<(typeof serverStates)[number], string>> = {
  流畅: '#8FE0A5',
  火爆: '#F6D585',
  爆满: '#F0826A',
  维护: '#B8BFAE',
};
