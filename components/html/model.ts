import type { TextStyle } from 'react-native';

/** A piece of text in one style. */
export interface Run {
  text: string;
  style: TextStyle;
  href?: string;
  /** The `class` of the link that has this `href`. */
  anchorClass?: string;
  /** An emoji's picture, drawn in place of the text. */
  picture?: string;
}

export interface ImageBlock {
  kind: 'image';
  src: string;
  alt?: string;
  width?: number | `${number}%`;
  href?: string;
  anchorClass?: string;
}

export type Content =
  | { kind: 'text'; runs: Run[]; align?: TextStyle['textAlign']; indent: number; marker?: string }
  | ImageBlock
  | { kind: 'rule' }
  | { kind: 'table'; rows: Block[][][] };

/** All that is kept of a document: nothing here can run, load a page or take input. */
export type Block = Content & {
  /** The space above, with the neighbours' margins already collapsed. */
  gap: number;
};
