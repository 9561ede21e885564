import query from '@tanstack/eslint-plugin-query';
import * as parser from '@typescript-eslint/parser';

/** Biome checks everything else: it has no rule for query keys. */
export default [
  {
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['**/*.test.*'],
    languageOptions: { parser },
    plugins: { '@tanstack/query': query },
    rules: { '@tanstack/query/exhaustive-deps': 'error' },
  },
];
