/**
 * Makes the web build's first load a third smaller.
 *
 * The framework's web side is one module of 800 KB, which no bundler can divide: a page with a button would load the map,
 * too. So this plugin splits its top-level statements into two modules before the bundler runs. `core` has the exports
 * listed in `first` and everything that they use; `later` has the rest and loads with the first page that needs any of it.
 * The app's code imports the framework as before.
 *
 * Does the home page or the app's frame use more of the framework? Add it to `first`. A name that is missing there breaks
 * nothing, but brings the whole rest into the first load (test/home.spec.ts notices).
 *
 * Does the build stop here after an update of the framework? The message says what has changed. Without this plugin in
 * vite.config.ts the app works just as well; only its first load is slower.
 */
import { basename } from 'node:path'
import type { Plugin } from 'vite'

const framework = '@dcloudio/uni-h5/dist/uni-h5.es.js'

/** The framework's exports that the app's frame and its home page use. */
const first = `
  AsyncErrorComponent AsyncLoadingComponent LayoutComponent PageComponent UniServiceJSBridge UniViewJSBridge plugin setupApp setupPage setupWindow useI18n useTabBar
  cssBackdropFilter cssConstant cssEnv cssVar getApp getCurrentPages getLocale getRealPath getTabBarPageId loadFontFace removeAllPages removeLastPage removeNonTabBarPages rpx2px upx2px
  Button Image ScrollView Swiper SwiperItem Text View
  $emit $off $on $once addInterceptor clearStorageSync getAppBaseInfo getDeviceInfo getLocation getStorageInfoSync getStorageSync getSystemInfo getSystemInfoSync getWindowInfo makePhoneCall removeStorageSync request setStorageSync
  hideLoading hideTabBar hideToast navigateBack navigateTo reLaunch redirectTo showLoading showModal showTabBar showToast stopPullDownRefresh switchTab
`.trim().split(/\s+/)

/** A node of the framework's syntax tree. */
interface Node { type: string, start: number, end: number, [field: string]: any }

const core = '\0framework-core'
const later = '\0framework-later'

export function frameworkParts(): Plugin {
  const parts: Record<string, string> = {}
  return {
    name: 'framework-parts',
    apply: 'build',
    enforce: 'post',
    transform(code, id) {
      if (!id.endsWith(framework)) return
      Object.assign(parts, divide(code, this.parse(code) as Node))
      return { code: `export * from '${core}'\nexport * from '${later}'`, map: null }
    },
    resolveId: id => id === core || id === later ? id : undefined,
    load: id => id in parts ? { code: parts[id]!, moduleSideEffects: false } : undefined,
    buildEnd(fault) {
      const isWeb = process.env.UNI_PLATFORM !== 'app'
      if (isWeb && !fault && !parts[core]) this.error(`The framework's web side no longer stands in ${framework}: name its new file in scripts/framework-parts.ts.`)
    },
    // Moves the framework's font out of its style sheet into a file: that loads only when one of its letters is drawn.
    generateBundle(_, bundle) {
      for (const file of Object.values(bundle)) {
        if (file.type !== 'asset' || !file.fileName.endsWith('.css')) continue
        file.source = String(file.source).replace(/url\(["']?data:font\/ttf[^,)]*;base64,([^"')]+)["']?\)/g, (_, font) => {
          const made = this.emitFile({ type: 'asset', name: 'framework.ttf', source: Buffer.from(font, 'base64') })
          return `url(${basename(this.getFileName(made))})`
        })
      }
    },
  }
}

/** Gives the code of the two modules. */
function divide(code: string, program: Node) {
  const textOf = (nodes: Node[]) => nodes.map(({ start, end }) => code.slice(start, end)).join('\n')
  const imports: Node[] = program.body.filter(({ type }: Node) => type === 'ImportDeclaration')
  const lists: Node[] = program.body.filter(({ type }: Node) => type.startsWith('Export'))
  const statements: Statement[] = program.body.filter((node: Node) => !imports.includes(node) && !lists.includes(node)).map(read)
  if (lists.some(({ specifiers, source }) => !specifiers?.length || source)) throw new Error('The framework exports otherwise than by a list of names at its end: divide() in scripts/framework-parts.ts must learn it.')

  const exported = lists.flatMap(({ specifiers }) => specifiers).map(({ local, exported }: Node) => ({ name: local.name as string, publicName: exported.name as string }))
  const missing = first.filter(wanted => !exported.some(({ publicName }) => publicName === wanted))
  if (missing.length) throw new Error(`The framework no longer exports ${missing.join(', ')}: take it out of the list in scripts/framework-parts.ts, or put its new name there.`)

  const declaredBy = new Map(statements.flatMap(statement => statement.declares.map(name => [name, statement])))
  const inCore = new Set<Statement>()
  const isInCore = (name: string) => inCore.has(declaredBy.get(name)!)
  /** Puts a statement into the core, with all that it uses. */
  function take(statement?: Statement) {
    if (!statement || inCore.has(statement)) return
    inCore.add(statement)
    for (const name of statement.uses) take(declaredBy.get(name))
  }
  for (const { name, publicName } of exported) if (first.includes(publicName)) take(declaredBy.get(name))
  // A module can't change another's variables, so a statement that changes one of the core's moves there, too. That may bring in more variables: repeat until nothing moves.
  for (let size = -1; size !== inCore.size;) {
    size = inCore.size
    for (const statement of statements) if (statement.changes.some(isInCore)) take(statement)
  }

  const codeOf = (chosen: Statement[]) => textOf([...imports, ...chosen.map(({ node }) => node)])
  const rest = statements.filter(statement => !inCore.has(statement))
  /** What the rest uses of the core; exported with the prefix `core_`, so that no name is exported twice. */
  const shared = [...new Set(rest.flatMap(({ uses }) => uses))].filter(isInCore)
  const exportsOf = (wanted: boolean) => exported.filter(({ name }) => declaredBy.has(name) && isInCore(name) === wanted).map(({ name, publicName }) => `${name} as ${publicName}`)
  return {
    [core]: `${codeOf(statements.filter(statement => inCore.has(statement)))}
export { ${[...exportsOf(true), ...shared.map(name => `${name} as core_${name}`)]} }`,
    [later]: `import { ${shared.map(name => `core_${name} as ${name}`)} } from '${core}'
${codeOf(rest)}
export { ${exportsOf(false)} }`,
  }
}

/** A top-level statement and the names in it. `uses` also has its local names: at worst the core gets a statement too many. */
interface Statement { node: Node, declares: string[], uses: string[], changes: string[] }

function read(node: Node): Statement {
  const uses = new Set<string>()
  const changes = new Set<string>()
  function visit(value: unknown, field: string, parent: Node) {
    if (Array.isArray(value)) return value.forEach(item => visit(item, field, parent))
    const inner = value as Node | null
    if (typeof inner?.type !== 'string') return
    if (inner.type !== 'Identifier') return Object.entries(inner).forEach(([field, value]) => visit(value, field, inner))
    // In `a.name` and `{ name: a }`, `name` is no variable.
    const isLabel = !parent.computed && /^(?:MemberExpression property|(?:Property|PropertyDefinition|MethodDefinition) key)$/.test(`${parent.type} ${field}`)
    if (!isLabel) uses.add(inner.name)
    if (/^(?:AssignmentExpression left|UpdateExpression argument)$/.test(`${parent.type} ${field}`)) changes.add(inner.name)
  }
  visit(node, '', node)
  const declares: (string | undefined)[] = node.id ? [node.id.name] : (node.declarations ?? []).map(({ id }: Node) => id.name)
  if (declares.includes(undefined)) throw new Error('The framework declares variables by a pattern, as in `const { a } = b`: read() in scripts/framework-parts.ts must learn it.')
  // A statement that declares nothing, like `Spring.prototype.x = …`, changes the first thing that it names.
  if (!declares.length) changes.add([...uses][0] ?? '')
  return { node, declares: declares as string[], uses: [...uses], changes: [...changes] }
}
