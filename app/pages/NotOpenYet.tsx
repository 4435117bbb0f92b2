import { useLayoutEffect } from 'react';
import { NoticePage } from '#/app/pages/NoticePage';
import { Button } from '#/components/controls/Button';
import { CommonTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import type { ScreenName, ScreenProps } from '#/core/navigation/routes';

export function NotOpenYet({ navigation }: ScreenProps<ScreenName>) {
  // The route's own header may be hidden, or white for a coloured page.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerShown: true,
      headerTransparent: false,
      headerBackVisible: true,
      headerTintColor: CommonTitleGrayColor,
      headerTitleStyle: { color: CommonTitleGrayColor },
      headerStyle: { backgroundColor: CommonWhite },
    });
  }, [navigation]);

  return (
    <NoticePage title="该功能暂未开放" hint="我们正在加紧准备，敬请期待">
      <Button label="知道了" onPress={() => navigation.goBack()} />
    </NoticePage>
  );
}
