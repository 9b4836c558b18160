import type { Words } from '../keywords';

/** What is offered to the saints, and what they lend. */
export default {
  goods: {
    檀香: ['incense', 'gold'],
    文圣神力: ['book-aura', 'azurite'],
    武圣神力: ['winged-sword', 'jade'],
    医圣神力: ['healing', 'red'],
    匠圣神力: ['stone-crafting', 'gold'],
    星圣神力: ['star-swirl', 'violet'],
  },
} satisfies Words;
