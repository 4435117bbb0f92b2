import { useEffect, useState } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { Blocks, type BlocksProps } from './Blocks';
import type { Block } from './model';

type Parser = { parseHtml(html: string): Block[] };

let loadedParser: Parser | undefined;

/** Undefined while the parser loads, and null when it could not be fetched. */
function useParser() {
  const [parser, setParser] = useState<Parser | null | undefined>(loadedParser);
  useEffect(() => {
    if (parser === undefined) loadParser().then(setParser, () => setParser(null));
  }, [parser]);
  return parser;
}

async function loadParser() {
  loadedParser ??= await import('./parseHtml');
  return loadedParser;
}

/** For a screen whose HTML arrives later and must not be laid out empty first. */
export const useHtmlPreload = () => void useParser();

interface HtmlViewProps extends Omit<BlocksProps, 'blocks'> {
  html: string | null | undefined;
  style?: StyleProp<ViewStyle>;
}

/** Draws HTML from a service as plain texts and pictures. It never becomes live markup. */
export function HtmlView({ html, style, ...look }: HtmlViewProps) {
  const parser = useParser();
  return (
    <View style={style}>
      {parser && <Blocks blocks={parser.parseHtml(html ?? '')} {...look} />}
      {parser === null && <Text style={look.textStyle}>{html?.replace(/<[^>]*>/g, '')}</Text>}
    </View>
  );
}
