/** A colour scheme: four tones from dark to light, and a colour that stands out against them. */
export interface Palette {
  night: string;
  deep: string;
  mid: string;
  light: string;
  accent: string;
}

export const PALETTES: [Palette, ...Palette[]] = [
  { night: '#1b1147', deep: '#4a2aa8', mid: '#b25be0', light: '#ffc2d9', accent: '#35e0ff' },
  { night: '#071f4a', deep: '#1257c4', mid: '#3fb0ff', light: '#d6f6ff', accent: '#ff7a45' },
  { night: '#3a0a1e', deep: '#b01e36', mid: '#ff6b3d', light: '#ffe09a', accent: '#3ec6ff' },
  { night: '#06302e', deep: '#0b7f6b', mid: '#45d1a0', light: '#f0ffc4', accent: '#ff5c7a' },
  { night: '#3d1a05', deep: '#c2570c', mid: '#ffa92e', light: '#fff3c4', accent: '#7b61ff' },
  { night: '#0b1030', deep: '#26338f', mid: '#5f7bff', light: '#a8f0ff', accent: '#ff5fa8' },
  { night: '#45103f', deep: '#c22a7a', mid: '#ff7eae', light: '#ffeadb', accent: '#2fd6b5' },
  { night: '#08283d', deep: '#0d6e94', mid: '#2cc9d6', light: '#fff0c9', accent: '#ff4d4d' },
];

/** Background colours of bag slots, from fine to legendary. */
export const RARITIES: [string, ...string[]] = ['#2f9e6b', '#2f7be0', '#8f4be0', '#e8921c', '#d9414e'];
