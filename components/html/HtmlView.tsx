import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { chunk, useChunk } from '#/core/hooks/useChunk';
import { withoutTags } from '#/core/text/html';
import { Blocks, type BlocksProps } from './Blocks';

const PARSER = chunk(() => import('./parseHtml'));

/** Loads the parser before the HTML arrives. Otherwise the arriving HTML would first be laid out empty. */
export const useHtmlPreload = () => void useChunk(PARSER);

interface HtmlViewProps extends Omit<BlocksProps, 'blocks'> {
  html: string | null | undefined;
  style?: StyleProp<ViewStyle>;
}

/** Draws HTML from a service as plain texts and pictures. It never becomes live markup. */
export function HtmlView({ html, style, ...look }: HtmlViewProps) {
  const { module: parser, hasFailed } = useChunk(PARSER);
  return (
    <View style={style}>
      {parser && <Blocks blocks={parser.parseHtml(html ?? '')} {...look} />}
      {hasFailed && <Text style={look.textStyle}>{withoutTags(html ?? '')}</Text>}
    </View>
  );
}
