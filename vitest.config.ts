import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          environment: 'node',
          include: ['{src,design,sandbox,ref,tools}/**/*.test.ts', 'test/*.test.ts'],
        },
      },
    ],
  },
});
