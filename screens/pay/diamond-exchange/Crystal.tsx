import Svg, { Path } from 'react-native-svg';

export function Crystal({ size }: { size: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      <Path d="M6 3h12l5 6.5L12 22 1 9.5z" fill="#FFA40D" />
      <Path d="M6 3h6L7.5 9.5H1z" fill="#FFD27A" />
      <Path d="M12 3h6l5 6.5h-6.5z" fill="#FFBB45" />
      <Path d="m12 3 4.5 6.5h-9z" fill="#FFE8B8" />
      <Path d="M1 9.5h6.5L12 22z" fill="#FF8D1A" />
      <Path d="M16.5 9.5H23L12 22z" fill="#FF650D" />
    </Svg>
  );
}
