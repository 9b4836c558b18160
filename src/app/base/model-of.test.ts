/*
 * Builds a model from small parts with `modelOf` and checks that its members act on the state of
 * the parts, and that session calls reach them.
 */
import { expect, it } from 'vitest';
import { ModelBehavior } from './model-behavior';
import { modelOf } from './model-of';

/**
 * Only the second test enters and exits a model, so the list is still empty when it starts.
 */
const steps: string[] = [];

class Letters extends ModelBehavior {
  unread = 2;
  #read: number[] = [];

  readLetter(id: number): number[] {
    // Works only with the part itself as `this`, which is why `modelOf` binds methods: on the
    // model, reading `#read` would throw.
    this.#read.push(id);
    this.unread--;
    return this.#read;
  }

  override async enter(): Promise<void> {
    steps.push('letters enter');
  }
  override async exit(): Promise<void> {
    steps.push('letters exit');
  }
}

class Gifts extends ModelBehavior {
  #value = 0;
  set gift(value: number) {
    this.#value = value;
  }
  get worth(): number {
    return this.#value;
  }
}

class ModelMail extends modelOf({ letters: Letters, gifts: Gifts }) {}

it('exposes the members of its parts and shares their state', () => {
  const model = new ModelMail();
  expect([model.readLetter(7), model.letters.unread, model.unread]).toEqual([[7], 1, 1]);
  model.unread = 5;
  model.gift = 30;
  expect([model.letters.unread, model.worth]).toEqual([5, 30]);
});

it('runs its parts through each session', async () => {
  const model = new ModelMail();
  await model.enter();
  await model.exit();
  expect(steps).toEqual(['letters enter', 'letters exit']);
});

it('refuses two parts with the same member', () => {
  // Own fields are offered before methods, so the clash shows at `unread`, not at `readLetter`.
  class Twice extends modelOf({ letters: Letters, others: Letters }) {}
  expect(() => new Twice()).toThrow('Twice has two members unread');
});
