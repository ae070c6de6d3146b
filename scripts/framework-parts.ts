// Keeps out of the web build's first open what only later pages take from the framework.
import { basename } from 'node:path'
import type { Plugin } from 'vite'

/** What the app's frame and its home page use. Missing here, a name brings all the rest into the first open. */
const first = new Set(`
  AsyncErrorComponent AsyncLoadingComponent LayoutComponent PageComponent UniServiceJSBridge UniViewJSBridge plugin setupApp setupPage setupWindow useI18n useTabBar
  cssBackdropFilter cssConstant cssEnv cssVar getApp getCurrentPages getLocale getRealPath getTabBarPageId loadFontFace removeAllPages removeLastPage removeNonTabBarPages rpx2px upx2px
  Image ScrollView Swiper SwiperItem Text View
  $emit $off $on $once addInterceptor getAppBaseInfo getDeviceInfo getLocation getStorageSync getSystemInfo getSystemInfoSync getWindowInfo makePhoneCall removeStorageSync request setStorageSync
  hideLoading hideTabBar navigateBack navigateTo reLaunch redirectTo showLoading showModal showTabBar showToast stopPullDownRefresh switchTab
`.trim().split(/\s+/))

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
      if (!id.endsWith('@dcloudio/uni-h5/dist/uni-h5.es.js')) return
      Object.assign(parts, cut(code, this.parse(code) as Node))
      return { code: `export * from '${core}'\nexport * from '${later}'`, map: null }
    },
    resolveId: id => id === core || id === later ? id : undefined,
    load: id => id in parts ? { code: parts[id]!, moduleSideEffects: false } : undefined,
    // A font inside a style sheet loads with it; a file only where its letters are drawn.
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

/** The framework is one module, which no bundler can divide. Its statements become two: what `first` needs, and the rest, which builds on it. */
function cut(code: string, program: Node) {
  const text = (nodes: Node[]) => nodes.map(({ start, end }) => code.slice(start, end)).join('\n')
  const imports = text(program.body.filter(({ type }: Node) => type === 'ImportDeclaration'))
  const exported = program.body.flatMap(({ type, specifiers }: Node) => type === 'ExportNamedDeclaration' ? specifiers : [])
    .map(({ local, exported }: Node): [string, string] => [local.name, exported.name])
  const statements: Statement[] = program.body.filter(({ type }: Node) => !/^(?:Im|Ex)port/.test(type)).map(read)
  const declaredBy = new Map(statements.flatMap(statement => statement.declares.map(name => [name, statement])))

  const kept = new Set<Statement>()
  const isKept = (name: string) => kept.has(declaredBy.get(name)!)
  function keep(statement?: Statement) {
    if (!statement || kept.has(statement)) return
    kept.add(statement)
    for (const name of statement.uses) keep(declaredBy.get(name))
  }
  for (const [name, publicName] of exported) if (first.has(publicName)) keep(declaredBy.get(name))
  // Only its own module may change a variable.
  for (let size = -1; size !== kept.size;) {
    size = kept.size
    for (const statement of statements) if (statement.changes.some(isKept)) keep(statement)
  }

  const rest = statements.filter(statement => !kept.has(statement))
  const shared = [...new Set(rest.flatMap(({ uses }) => uses))].filter(isKept)
  const exportsOf = (inCore: boolean) => exported.filter(([name]) => declaredBy.has(name) && isKept(name) === inCore).map(names => names.join(' as '))
  return {
    [core]: `${imports}\n${text(statements.filter(statement => kept.has(statement)).map(({ node }) => node))}\nexport { ${[...exportsOf(true), ...shared.map(name => `${name} as core_${name}`)]} }`,
    [later]: `${imports}\nimport { ${shared.map(name => `core_${name} as ${name}`)} } from '${core}'\n${text(rest.map(({ node }) => node))}\nexport { ${exportsOf(false)} }`,
  }
}

/** A top-level statement with the names in it; a local one among them does no harm. */
interface Statement { node: Node, declares: string[], uses: string[], changes: string[] }

function read(node: Node): Statement {
  const uses = new Set<string>()
  const changes = new Set<string>()
  function visit(value: unknown, field: string, parent: Node) {
    if (Array.isArray(value)) return value.forEach(item => visit(item, field, parent))
    const inner = value as Node | null
    if (typeof inner?.type !== 'string') return
    if (inner.type !== 'Identifier') return Object.entries(inner).forEach(([field, value]) => visit(value, field, inner))
    const isLabel = !parent.computed && /^(?:MemberExpression property|(?:Property|PropertyDefinition|MethodDefinition) key)$/.test(`${parent.type} ${field}`)
    if (!isLabel) uses.add(inner.name)
    if (/^(?:AssignmentExpression left|UpdateExpression argument)$/.test(`${parent.type} ${field}`)) changes.add(inner.name)
  }
  visit(node, '', node)
  const declares = node.id ? [node.id.name] : (node.declarations ?? []).map(({ id }: Node) => id.name)
  // `Spring.prototype.x = …` completes what it names first.
  if (!declares.length) changes.add([...uses][0] ?? '')
  return { node, declares, uses: [...uses], changes: [...changes] }
}
