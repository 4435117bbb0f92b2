import { testMap, testSpy } from './state';

const board = testMap();

export const getStringAsync = testSpy(async () => board.get('text') ?? '');
export const setStringAsync = testSpy(async (text: string) => Boolean(board.set('text', text)));
