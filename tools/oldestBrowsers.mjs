// The lint rule that keeps the game from using what the oldest browsers don't have. It asks the compiler what a name means, so it knows `at` of a list from `at` of a finger.
import data from '@mdn/browser-compat-data/forLegacyNode';

/** Their versions. The build (`vite.config.ts`) writes what their compilers understand. */
const oldest = { safari_ios: 15, chrome_android: 90 };

const { api, css, javascript } = data;
const camelCase = (name) => name.replace(/-(\w)/g, (_, letter) => letter.toUpperCase());
const styles = Object.fromEntries(Object.entries(css.properties).map(([name, entry]) => [camelCase(name), entry]));
/** Everything that has members, by the names that the compiler gives it. */
const parts = { ...javascript.builtins, ...api, CSSStyleDeclaration: { ...api.CSSStyleDeclaration, ...styles } };

/** Those of them that came without something. What came in part counts as there, and so does what nobody knows about. */
function without(entry) {
  const isThere = (version, { version_added: since, prefix, flags }) =>
    since !== false && !prefix && !flags && !(parseFloat(`${since}`.replace('≤', '')) > version);
  return Object.keys(oldest).filter((browser) => {
    const support = entry?.__compat?.support[browser];
    return support && ![support].flat().some((some) => isThere(oldest[browser], some));
  });
}

/** Names of all that one of them lacks. Only these are worth asking the compiler about, and nobody gets at the members of what isn't there. */
const late = new Set();
for (const [name, part] of Object.entries(parts)) {
  if (without(part).length) late.add(name);
  else for (const [member, entry] of Object.entries(part)) if (without(entry).length) late.add(member.replace('_static', ''));
}

/** What the compiler's own libraries declare: `at` of `Array`, `any` of `AbortSignal` itself, or something global. What several things share goes by the one that holds it. */
function find(name, { parent }, holder) {
  const declared = (parent.name ?? parent.parent?.name)?.text;
  if (!declared) return [name, parts[name] ?? api.Window[name]];
  const isStatic = !parent.name || declared.endsWith('Constructor');
  const owner = declared.replace(/^Readonly(?=Array|Map|Set)|Constructor$/g, '').replace(/^\w+\d+(Clamped)?Array$/, 'TypedArray');
  const part = parts[owner] ?? parts[holder()];
  return [`${owner}.${name}`, (isStatic && part?.[`${name}_static`]) || part?.[name]];
}

/** Its option `brought` names what the game brings along for them. */
export const oldestBrowsers = {
  meta: { schema: [{ type: 'object' }], messages: { missing: '{{what}} is missing in {{browsers}}.' } },
  create(context) {
    const { getSymbolAtLocation, getTypeAtLocation } = context.sourceCode.parserServices;
    const { brought = [] } = context.options[0] ?? {};
    const check = (node, what, entry) => {
      const browsers = without(entry).map((browser) => `${browser} ${oldest[browser]}`);
      if (browsers.length && !brought.includes(what)) context.report({ node, messageId: 'missing', data: { what, browsers: browsers.join(' and ') } });
    };
    return {
      Identifier(node) {
        const declarations = (late.has(node.name) && getSymbolAtLocation(node)?.declarations) || [];
        const known = declarations.find((declaration) => declaration.getSourceFile().fileName.includes('/typescript/lib/lib.'));
        if (known) check(node, ...find(node.name, known, () => getTypeAtLocation(node.parent.object ?? node).getSymbol()?.name));
      },
      'Literal[regex.pattern=/\\(\\?<[=!]/]': (node) => check(node, 'Looking behind', javascript.regular_expressions.lookbehind_assertion),
    };
  },
};
