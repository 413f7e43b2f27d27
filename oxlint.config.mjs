/** The products' areas: each imports only those that stand before it. */
const products = [
  {
    folder: 'www/saas',
    importedFrom: '@saas',
    areas: [
      ['frame'],
      ['components'],
      ['customers'],
      ['goods'],
      ['orders'],
      ['stock'],
      ['finance'],
      ['partner-settlement'],
      ['partner-reception'],
      ['marketing'],
      ['home'],
    ],
    /** Where the business goes both ways; ARCHITECTURE.md says why. */
    exceptions: {
      customers: ['orders', 'finance/stored-value'],
      goods: ['orders/lines', 'orders/amounts'],
      orders: ['finance/cards', 'partner-reception/arrivals'],
      stock: ['partner-settlement/payment'],
      'partner-settlement': ['partner-reception/arrivals'],
    },
  },
  {
    folder: 'www/prt-united',
    importedFrom: '**',
    areas: [['frame'], ['cart'], ['demands'], ['after-sales'], ['rebates']],
  },
  { folder: 'www/prt', importedFrom: '**', areas: [['frame'], ['goods']] },
]

function ruleFor({ folder, importedFrom, exceptions }, area, later) {
  const allowed = exceptions?.[area] ?? []
  // The negated patterns come last, since an exception has to follow the pattern that it cuts
  // into.
  const group = [
    ...later.filter((one) => !allowed.includes(one)).map((one) => `${importedFrom}/${one}/**`),
    ...allowed.filter((one) => one.includes('/')).map((one) => `!${importedFrom}/${one}/**`),
  ]
  const message = 'This area comes first: see ARCHITECTURE.md.'
  return {
    files: [`${folder}/${area}/**`],
    rules: { 'no-restricted-imports': ['error', { patterns: [{ group, message }] }] },
  }
}

/**
 * The override for tests and `frame/dev` must stay behind the areas' own: where several match a
 * file, the later one wins.
 */
export default {
  plugins: ['typescript', 'unicorn', 'vue', 'import', 'promise'],
  categories: { correctness: 'error' },
  rules: {
    'typescript/no-explicit-any': 'error',
    'typescript/no-non-null-assertion': 'off',
    eqeqeq: ['error', 'always', { null: 'ignore' }],
    'no-var': 'error',
    'prefer-const': 'error',
    'no-unused-vars': 'error',
    'import/no-cycle': 'error',
    // It takes a copy that is made before a change for a needless one.
    'unicorn/no-useless-spread': 'off',
  },
  ignorePatterns: ['dist', '**/components.d.ts'],
  overrides: [
    ...products.flatMap((product) =>
      product.areas.flatMap((level, place) => {
        // The last area has nothing after it and gets no rule: in `www/prt`, `frame` may not
        // import `goods`, and `goods` is free.
        const later = product.areas.slice(place + 1).flat()
        return later.length ? level.map((area) => ruleFor(product, area, later)) : []
      }),
    ),
    {
      files: ['**/*.test.ts', 'www/*/frame/dev/**'],
      rules: { 'no-restricted-imports': 'off' },
    },
  ],
}
