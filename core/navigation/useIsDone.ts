import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect } from 'react';
import { isRecord } from '#/core/text/json';

/** For a screen among the drafts that stays in the stack: whether it holds none, since it only shows how things stand. */
export function useIsDone(isDone: boolean) {
  const navigation = use(NavigationContext);
  const params = use(NavigationRouteContext)?.params;
  const isNoted = isRecord(params) && Boolean(params.isDone);
  useEffect(() => {
    if (isDone !== isNoted) navigation?.setParams({ isDone });
  }, [navigation, isDone, isNoted]);
}
