import { type Token, tokenize } from '#/core/chat/tokenize';
import { htmlDecode } from '#/core/text/html';

/** Matches a picture's URL only after a space. At the very start, the URL is shown as a link. */
const PICTURE = /\s((?:https?:)?\/\/\S+?\.(?:jpe?g|png|gif)(?:\?[!-~]*[\w%=/])?)/gi;

export type AnswerPart = { kind: 'words'; tokens: Token[] } | { kind: 'picture'; address: string };

/** An answer's words and pictures, in order. Tags stay as they were written. */
export const answerParts = (content: string): AnswerPart[] =>
  htmlDecode(content)
    .trim()
    .split(PICTURE)
    .flatMap((part, index): AnswerPart[] => {
      if (index % 2 === 1) return [{ kind: 'picture', address: part }];
      const words = part.trim();
      return words ? [{ kind: 'words', tokens: tokenize(words, ['address']) }] : [];
    });
