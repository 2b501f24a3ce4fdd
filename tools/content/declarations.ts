/*
 * Builds three declaration files in src/ui from modules that it imports and runs, so that the
 * types follow the real tables. The shape of a member comes from the living values, while its
 * words come from the source text of the same module, which commentsIn parses with TypeScript.
 * Both halves meet by the name of the constant, slot part or table. buildDeclarations hands each
 * finished text to write, which puts its origin on top.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { pathToFileURL } from 'node:url';
import ts from 'typescript';
import { limits } from '../../content/tables/limits';
import type { TableName } from '../../content/tables/rows';
import { schema } from '../../content/tables/schema';
import { membersOf } from '../../src/game/object/fieldsOf';
import type { Row, Slots } from '../../src/game/object/Slots';
import { codecs } from '../../src/hanlder/kind';
import * as messages from '../../src/hanlder/messages';
import { isModule } from '../contentInputs.mjs';
import { ContentError, root, writeChanged } from './Output';

const slotsFolder = 'src/game/object/slots';

/**
 * Writes down what the game only makes when it runs: accessors of slots, senders of messages, getters of tables. So an editor finds
 * them, with the words that stand beside the slot, the message or the table.
 */
export async function buildDeclarations(): Promise<void> {
  write('fields', slotsFolder, await fields());
  write('requests', 'src/hanlder/messages.ts', requests());
  write('getters', 'content/tables', getters());
}

const write = (name: string, source: string, text: string) => writeChanged(join(root, `src/ui/${name}.d.ts`), `// Made from ${source}; edit that.\n${text}`);

/** An interface with a comment above each of its members. */
const members = (name: string, comment: string, lines: (readonly [comment: string | undefined, member: string])[]) =>
  `\n/** ${comment} */\nexport interface ${name} {\n${lines.map(([comment, member]) => `${comment ? `  /** ${comment} */\n` : ''}  ${member};\n`).join('')}}\n`;

/** The accessors of all slots. */
async function fields(): Promise<string> {
  const kinds: string[] = [];
  let text = '';
  for (const file of readdirSync(join(root, slotsFolder)).filter(isModule)) {
    const path = join(root, slotsFolder, file);
    const comments = commentsIn(path);
    const table = (await import(pathToFileURL(path).href)) as { slots: Slots };
    const { slots } = table;
    // Goes over whatever the module exports, slots itself included; an export for which slots.find
    // gives no row adds nothing.
    const lines = Object.entries(table).flatMap(([constant, value]) => {
      const row = slots.find(constant, value);
      return row ? accessors(constant, slots.prefix, row, comments) : [];
    });
    // Cuts each member before its first parenthesis, so two accessors of one name count as the
    // same even if their parameters differ.
    const called = lines.map(([, member]) => member.slice(0, member.indexOf('(')));
    // indexOf gives the first place of a name, so a result smaller than the current place marks a
    // repeat.
    const twice = called.find((member, place) => called.indexOf(member) < place);
    if (twice) throw new ContentError([`${slotsFolder}/${file}: two fields make a ${twice}, and one would be lost.`]);
    // A prefix HERO would give HeroFields.
    const name = `${slots.prefix[0]}${slots.prefix.slice(1).toLowerCase()}Fields`;
    text += members(name, `What stands in "${basename(file, '.ts')}" objects.`, lines);
    kinds.push(`${slots.prefix}: ${name}`);
  }
  return text + members('Fields', 'The fields of each kind of object, by the prefix of its constants.', kinds.map((kind) => [undefined, kind]));
}

function accessors(constant: string, prefix: string, row: Row, comments: Map<string, string>): [string, string][] {
  // Any view other than text and bit is typed as a number.
  const type = { text: 'string', bit: 'boolean' }[row.view as string] ?? 'number';
  return Object.entries(membersOf(constant, prefix, row)).map(([name, { length }]) => {
    // For a part Level, IsLevel matches as a whole, and GetLevel or SetLevel by what follows the
    // first three letters. Without a match the accessor belongs to the row itself.
    const part = row.parts.find((part) => name === `Is${part}` || name.slice(3) === part);
    const setter = name.startsWith('Set');
    const at = part || !row.count ? ['record: number'] : ['record: number', 'i: number'];
    // length is the number of parameters that the accessor declares, and a setter's last one is
    // the value. The rest are taken from the end of the list: in a counted row, a getter of length
    // 1 gets i alone, one of length 2 gets record and i.
    const taken = at.slice(at.length - (setter ? length - 1 : length));
    return [`${comments.get(part ?? constant) ?? ''} (${constant})`.trim(), `${name}(${[...taken, ...(setter ? [`value: ${type}`] : [])].join(', ')}): ${setter ? 'void' : type}`];
  });
}

/** Senders for the game, and what the rules of the server are handed. */
function requests(): string {
  const comments = commentsIn(join(root, 'src/hanlder/messages.ts'));
  const sent = Object.entries(messages).flatMap(([constant, number]) => {
    // Names with MSG_ or CMSG_ in front pass and lose it; others leave name undefined and are
    // dropped below. CMSG_USE_ITEM would become call_use_item.
    const [, name] = /^C?MSG_(\w+)$/.exec(constant) ?? [];
    const codec = codecs[number];
    if (!name || !codec) return [];
    // A fresh Record shows its fields with their starting values, and typeof turns those into
    // types. The starting value of a field therefore decides what callers may pass.
    const fields = Object.entries(new codec.Record()).map(([field, empty]) => `${field}: ${typeof empty}`);
    return { name: name.toLowerCase(), comment: comments.get(constant), fields };
  });
  return (
    members('Senders', 'What the game can ask of the server.', sent.map(({ name, comment, fields }) => [comment, `call_${name}(${fields.join(', ')}): void`])) +
    members('Requests', 'What clients send, by the name of its kind.', sent.map(({ name, comment, fields }) => [comment, `${name}: { ${fields.join('; ')} }`]))
  );
}

/** A getter for each table. */
function getters(): string {
  const comments = commentsIn(join(root, 'content/tables/schema.ts'));
  const lines = Object.keys(schema).flatMap((table) => {
    // Drops the first three letters and raises the fourth: tb_item would become getItemTempById.
    const name = `get${table[3].toUpperCase()}${table.slice(4)}TempById`;
    // A table of settings: the content is not built without its row 1.
    const settings = limits[table as TableName]?.needs?.join() === '1' ? [`${name}(id: 1): Row<'${table}'>`] : [];
    // The overload for 1 must stand first: TypeScript takes the first that fits, and the general
    // one fits 1 too but may give null.
    return [...settings, `${name}(id: number | string): Row<'${table}'> | null`].map((getter) => [comments.get(table), getter] as const);
  });
  return `import type { Row } from '../../content/tables/rows';\n${members('Getters', 'Rows by their id, or its digits as messages and texts carry them.', lines)}`;
}

/** The comments of a file by what they stand beside: constants, columns, and texts in lists. */
function commentsIn(path: string): Map<string, string> {
  const comments = new Map<string, string>();
  const text = readFileSync(path, 'utf8');
  const visit = (node: ts.Node): void => {
    // getText needs the file handed in, because the nodes are parsed without links to their
    // parents. The last of the leading comments is the one nearest to the statement.
    if (ts.isVariableStatement(node)) note(node.declarationList.declarations[0].name.getText(file), ts.getLeadingCommentRanges(text, node.pos)?.at(-1));
    if (ts.isPropertyAssignment(node)) note(node.name.getText(file), ts.getLeadingCommentRanges(text, node.pos)?.at(-1));
    // Behind the comma.
    if (ts.isStringLiteral(node)) note(node.text, ts.getTrailingCommentRanges(text, node.end + 1)?.[0]);
    ts.forEachChild(node, visit);
  };
  const note = (name: string, range?: ts.TextRange) => {
    // The first comment found for a name stays; later places with the same name change nothing.
    if (!range || comments.has(name)) return;
    const words = text.slice(range.pos, range.end).replace(/^\/(\*\*?|\/)\s*|\s*\*\/$/g, '');
    comments.set(name, `${words[0].toUpperCase()}${words.slice(1)}${/[.!?…]$/.test(words) ? '' : '.'}`);
  };
  // visit and note both read this constant, which works because visit is first called after it is
  // set.
  const file = ts.createSourceFile(path, text, ts.ScriptTarget.Latest);
  visit(file);
  return comments;
}
