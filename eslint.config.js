import pluginVue from 'eslint-plugin-vue'
import tseslint from 'typescript-eslint'

/** The phone runs page code without a browser: only `platform/` may reach for these. */
const browser = ['window', 'document', 'navigator', 'location', 'fetch', 'XMLHttpRequest', 'URL', 'URLSearchParams', 'TextEncoder', 'TextDecoder', 'atob', 'btoa', 'crypto', 'Buffer', 'process', 'localStorage', 'sessionStorage', 'FormData', 'FileReader', 'Blob', 'requestAnimationFrame', 'plus', 'WebSocket', 'HTMLElement']

const phone = {
  rules: {
    'conditional-compilation': {
      create(context) {
        const isCondition = comment => /^\s*#(ifn?def|endif)\b/.test(comment.value)
        return {
          Program() {
            const source = context.sourceCode
            const templateComments = source.ast.templateBody?.comments ?? []
            for (const comment of [...source.getAllComments(), ...templateComments]) {
              if (isCondition(comment)) context.report({ loc: comment.loc, message: 'Conditional compilation belongs in src/platform.' })
            }
          },
        }
      },
    },
  },
}

export default tseslint.config(
  { ignores: ['dist/', 'node_modules/', 'test-results/'] },
  ...tseslint.configs.recommended,
  ...pluginVue.configs['flat/essential'],
  { files: ['**/*.vue'], languageOptions: { parserOptions: { parser: tseslint.parser } } },
  {
    rules: {
      'vue/multi-word-component-names': 'off',
      'vue/define-props-destructuring': ['error', { destructure: 'never' }],
      'vue/no-deprecated-slot-attribute': 'off',
      'no-undef': 'off',
      'eqeqeq': ['error', 'always', { null: 'ignore' }],
      'no-console': 'error',
      'no-warning-comments': 'error',
      '@typescript-eslint/no-explicit-any': 'off',
      '@typescript-eslint/no-unused-expressions': 'off',
      '@typescript-eslint/no-empty-object-type': 'off',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_', ignoreRestSiblings: true, caughtErrors: 'none' }],
    },
  },
  {
    files: ['src/**/*.ts', 'src/**/*.vue'],
    ignores: ['src/platform/**', 'src/**/*.test.ts'],
    plugins: { phone },
    rules: {
      'no-restricted-globals': ['error', ...browser],
      'phone/conditional-compilation': 'error',
      'no-restricted-syntax': ['error', { selector: 'MemberExpression[object.name="globalThis"]', message: 'The phone has no browser.' }],
    },
  },
  { files: ['src/App.vue'], rules: { 'phone/conditional-compilation': 'off' } },
  { files: ['scripts/**', 'service/**', 'test/**', 'src/platform/**'], rules: { 'no-console': 'off' } },
)
