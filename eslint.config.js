import { dirname, relative, resolve } from 'node:path'
import pluginVue from 'eslint-plugin-vue'
import tseslint from 'typescript-eslint'

/** Browser globals that only `platform/` may use: the phone runs page code without a browser. */
const browser = ['window', 'document', 'navigator', 'location', 'fetch', 'XMLHttpRequest', 'URL', 'URLSearchParams', 'TextEncoder', 'TextDecoder', 'atob', 'btoa', 'crypto', 'Buffer', 'process', 'localStorage', 'sessionStorage', 'FormData', 'FileReader', 'Blob', 'requestAnimationFrame', 'plus', 'WebSocket', 'HTMLElement']

/** The folders of `src/`, lowest first: each imports only from those before it. The folders of pages come after all of these and don't import from each other. */
const layers = ['platform', 'core', 'utils', 'component']
const folderOf = file => relative(resolve('src'), file).split(/[\\/]/)

/** Selects calls that send a request to a server. */
const asking = 'CallExpression:matches([callee.object.name=/^(gateway|olderGateway|http)$/], [callee.name=/^(send|request(Get|Data|New2?))$/])'

/** The longest line, in characters. */
const widest = 140

const house = {
  rules: {
    'one-way': {
      create(context) {
        const [own, below] = folderOf(context.filename)
        const level = folder => layers.includes(folder) ? layers.indexOf(folder) : layers.length
        function check({ source }) {
          const path = source?.value
          if (typeof path !== 'string' || !/^(@\/|\.)/.test(path) || !below) return
          const [folder] = folderOf(path.startsWith('@/') ? resolve('src', path.slice(2)) : resolve(dirname(context.filename), path))
          if (folder === own || folder === '..' || level(folder) < level(own)) return
          context.report({ node: source, message: `Imports go pages → component → utils → core → platform, and no package imports from another: ${own} can't use ${folder}.` })
        }
        return { ImportDeclaration: check, ExportNamedDeclaration: check, ExportAllDeclaration: check, ImportExpression: check }
      },
    },
    // Puts each attribute on its own line when a tag doesn't fit on one.
    'tag-lines': {
      meta: { fixable: 'whitespace' },
      create(context) {
        const { lines, text, parserServices } = context.sourceCode
        return parserServices.defineTemplateBodyVisitor?.({
          VStartTag(tag) {
            const { attributes, loc: { start } } = tag
            const line = lines[start.line - 1]
            if (attributes.at(-1)?.loc.end.line !== start.line || line.length <= widest || tag.range[1] - tag.range[0] < widest / 2) return
            context.report({
              loc: tag.loc,
              message: `Longer than ${widest} characters: each attribute on a line of its own.`,
              fix(fixer) {
                const indent = line.match(/^ */)[0]
                const close = text.slice(attributes.at(-1).range[1], tag.range[1]).trim()
                const rows = attributes.map(({ range }) => `\n${indent}  ${text.slice(...range)}`).join('')
                return fixer.replaceTextRange([attributes[0].range[0] - 1, tag.range[1]], `${rows}\n${indent}${close}`)
              },
            })
          },
        }) ?? {}
      },
    },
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
      // On the phone, `:value` sends each typed text back to the field. If that comes late, it removes the keys typed since.
      'vue/no-restricted-v-bind': ['error', ...['input', 'textarea'].map(element => ({ argument: 'value', element, message: '`v-model` keeps every key on a slow phone.' }))],
      'no-undef': 'off',
      'eqeqeq': ['error', 'always', { null: 'ignore' }],
      'no-console': 'error',
      'no-warning-comments': 'error',
      '@typescript-eslint/no-explicit-any': 'off',
      '@typescript-eslint/no-empty-object-type': 'off',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_', ignoreRestSiblings: true, caughtErrors: 'none' }],
    },
  },
  { files: ['src/**/*.ts', 'src/**/*.vue'], plugins: { house }, rules: { 'house/one-way': 'error' } },
  { files: ['**/*.vue'], plugins: { house }, rules: { 'house/tag-lines': 'error' } },
  {
    files: ['src/**/*.ts', 'src/**/*.vue'],
    rules: {
      'vue/max-len': ['error', {
        code: widest + 20,
        template: widest + 20,
        ignoreStrings: true,
        ignoreTemplateLiterals: true,
        ignoreRegExpLiterals: true,
        ignoreComments: true,
        ignoreHTMLAttributeValues: true,
        ignoreHTMLTextContents: true,
      }],
    },
  },
  {
    files: ['src/**/*.ts', 'src/**/*.vue'],
    ignores: ['src/platform/**', 'src/**/*.test.ts'],
    rules: {
      'no-restricted-globals': ['error', ...browser],
      'house/conditional-compilation': 'error',
      'no-restricted-syntax': [
        'error',
        { selector: 'MemberExpression[object.name="globalThis"]', message: 'The phone has no browser.' },
        { selector: `${asking} > TemplateLiteral > TemplateElement[tail=false][value.raw=/\\/$/]`, message: 'Values in a path are encoded: pathTo`…`' },
      ],
    },
  },
  { files: ['src/App.vue'], rules: { 'house/conditional-compilation': 'off' } },
  { files: ['scripts/**', 'service/**', 'test/**', 'src/platform/**'], rules: { 'no-console': 'off' } },
)
