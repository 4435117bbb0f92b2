/*
 * Parses HTML into a tree and flattens the tree into a column of blocks. `visit` walks the nodes
 * in document order and hands each element's style, link and indent down to its children. Text
 * gathers in `runs` until `endLine` closes it into a block, and `add` gives each block the gap
 * above it. The open runs, the gap and the marker belong to one call of `toBlocks`. Each table
 * cell gets a call of its own, so its text never mixes with that around the table.
 */
import { DomUtils, parseDocument } from 'htmlparser2';
import type { TextStyle } from 'react-native';
import {
  alignOf,
  BLOCK_MARGINS,
  DROPPED_TAGS,
  linkOf,
  pictureOf,
  propertiesOf,
  textStyleOf,
  widthOf,
} from './allowed';
import type { Block, Content, Run } from './model';

type HtmlNode = ReturnType<typeof parseDocument>['children'][number];
type HtmlElement = Extract<HtmlNode, { attribs: unknown }>;

/** What an element's children inherit. */
interface Inherited {
  style: TextStyle;
  align?: TextStyle['textAlign'];
  href?: string;
  anchorClass?: string;
  indent: number;
  keepsBlanks?: boolean;
  depth: number;
}

/** Deeper elements are left out: another user's markup may be nested deeply enough to overflow the stack. */
const MAX_DEPTH = 300;

/** A table counts as this many levels, since it is drawn as several nested views. */
const TABLE_DEPTH = 30;

const childrenNamed = (parent: HtmlElement, ...names: string[]) =>
  parent.children.filter(DomUtils.isTag).filter((child) => names.includes(child.name));

/**
 * Counts only the `li` children of the list, so the blanks between them do not shift the numbers.
 */
function markerOf(item: HtmlElement) {
  const list = item.parent;
  const isNumbered = list && DomUtils.isTag(list) && list.name === 'ol';
  return isNumbered ? `${childrenNamed(list, 'li').indexOf(item) + 1}.` : '•';
}

/**
 * Takes only the table's own rows, directly or through its sections. Rows of a table inside a cell
 * are found when that cell is flattened. Such an inner table lies at least 32 levels below the
 * outer one: 1 for the table, 30 added here and 1 for the cell.
 */
function rowsOf(table: HtmlElement, inherited: Inherited) {
  return [table, ...childrenNamed(table, 'thead', 'tbody', 'tfoot')]
    .flatMap((section) => childrenNamed(section, 'tr'))
    .map((row) =>
      childrenNamed(row, 'td', 'th').map((cell) =>
        toBlocks([cell], { ...inherited, indent: 0, depth: inherited.depth + TABLE_DEPTH }),
      ),
    );
}

/** Flattens nested elements into one column of blocks. */
function toBlocks(nodes: HtmlNode[], root: Inherited): Block[] {
  const blocks: Block[] = [];
  let runs: Run[] = [];
  // The largest margin met since the last block.
  let gap = 0;
  // Waits for the first text of its list item.
  let marker: string | undefined;

  function add(content: Content) {
    blocks.push({ ...content, gap: blocks.length > 0 ? gap : 0 });
    gap = 0;
  }

  /** Ends the open paragraph. One that holds only blanks is dropped. */
  function endLine({ align, indent }: Inherited, margin = 0) {
    // `trim` also removes no-break spaces and line breaks, so `&nbsp;` or a trailing `<br>` leaves
    // nothing.
    while (runs.at(-1)?.text.trim() === '') runs.pop();
    const last = runs.at(-1);
    if (last) {
      last.text = last.text.trimEnd();
      add({ kind: 'text', runs, align, indent, marker });
      marker = undefined;
    }
    runs = [];
    // Taking the larger margin, not the sum, makes neighbours collapse. It also runs when no text
    // was open, so an empty paragraph adds no second margin.
    gap = Math.max(gap, margin);
  }

  function addText(data: string, { style, href, anchorClass, keepsBlanks }: Inherited) {
    let text = keepsBlanks ? data : data.replace(/[ \t\r\n]+/g, ' ');
    // With no run open, the default blank makes the line count as ending in one, so its leading
    // blank goes. After "a ", the text " b" becomes "b".
    if (!keepsBlanks && /[ \n]$/.test(runs.at(-1)?.text ?? ' ')) text = text.replace(/^ /, '');
    if (text) runs.push({ text, style, href, anchorClass });
  }

  function visit(node: HtmlNode, outer: Inherited) {
    if (DomUtils.isText(node)) return addText(node.data, outer);
    if (!DomUtils.isTag(node) || DROPPED_TAGS.has(node.name) || outer.depth > MAX_DEPTH) return;

    const { name } = node;
    const properties = propertiesOf(node.attribs);
    if (properties.display === 'none') return;
    // Undefined means an inline element, while 0 is a block without a margin. The checks below
    // must therefore compare with undefined.
    const margin = BLOCK_MARGINS.get(name);
    // A link is recognised by its colour, so it does not inherit the colour of the text around it.
    const { color, ...uncoloured } = outer.style;
    const ownHref = name === 'a' ? linkOf(node.attribs) : undefined;
    const inner: Inherited = {
      style: { ...(ownHref ? uncoloured : outer.style), ...textStyleOf(name, properties) },
      align: alignOf(name, properties) ?? outer.align,
      href: name === 'a' ? ownHref : outer.href,
      anchorClass: name === 'a' ? node.attribs.class : outer.anchorClass,
      indent: outer.indent + (name === 'blockquote' || name === 'li' ? 1 : 0),
      keepsBlanks: outer.keepsBlanks || name === 'pre',
      depth: outer.depth + 1,
    };

    // The text so far stands before this element, so it closes with the outer alignment and
    // indent. This must precede setting the marker, or that text would take it.
    if (margin !== undefined) endLine(outer, margin);
    if (name === 'li') marker = markerOf(node);

    if (name === 'br') {
      if (runs.length > 0) runs.push({ text: '\n', style: {} });
    } else if (name === 'img') {
      const src = pictureOf(node.attribs);
      if (!src) return;
      // An emoji joins the open runs and returns before `endLine`, so it does not split its
      // paragraph.
      if (node.attribs.class === 'emoji')
        return void runs.push({ text: node.attribs.alt || '表情', style: {}, picture: src });
      endLine(outer);
      add({
        kind: 'image',
        src,
        alt: node.attribs.alt,
        width: widthOf(properties),
        href: outer.href,
        anchorClass: outer.anchorClass,
      });
    } else if (name === 'hr') {
      add({ kind: 'rule' });
    } else if (name === 'table') {
      add({ kind: 'table', rows: rowsOf(node, inner) });
    } else {
      for (const child of node.children) visit(child, inner);
    }

    // A cell has no margin but must close here, while its own alignment is known. The final
    // `endLine` would use that of the root.
    if (margin !== undefined || name === 'td' || name === 'th') endLine(inner, margin);
    // An item without text has not used its marker, which would otherwise go to the next text.
    if (name === 'li') marker = undefined;
  }

  for (const node of nodes) visit(node, root);
  endLine(root);
  return blocks;
}

/** The parser is heavy: reach this file only through the `import()` of `HtmlView`. */
export function parseHtml(html: string): Block[] {
  return toBlocks(parseDocument(html).children, { style: {}, indent: 0, depth: 0 });
}
