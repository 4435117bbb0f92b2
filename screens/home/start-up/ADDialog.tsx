import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Dialog } from '#/components/dialogs/Dialog';
import { MaskCloseButton } from '#/components/dialogs/MaskCloseButton';
import { Picture } from '#/components/picture/Picture';
import { type AdvertRow, AdvertType, advertsApi } from '#/core/api/da/adverts';
import { AndroidFirstLogin, HomeUserHandleAddDialogNoti } from '#/core/constants/events';
import { AppShowAddDialogKey } from '#/core/constants/storageKeys';
import { radius } from '#/core/constants/theme';
import { appEvents } from '#/core/events/appEvents';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useLatest } from '#/core/hooks/useLatest';
import { useTimeout } from '#/core/hooks/useTimeout';
import { CommonURLHandler } from '#/core/links/CommonURLHandler';
import { decodeLink } from '#/core/links/decodeLink';
import { storage } from '#/core/platform/storage';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';

const SHOW_AFTER_MS = 2000;
const WIDTH = 311;

/** The advert that pops up once per start of the app, as soon as `mayShow` is true. */
export function ADDialog({ mayShow }: { mayShow: boolean }) {
  const [advert, setAdvert] = useState<AdvertRow>();
  const [height, setHeight] = useState(0);
  // Without its picture an advert would be an unseen square that opens a link.
  const [unshowable, setUnshowable] = useState<AdvertRow>();
  const delay = useTimeout();
  const latest = useLatest();

  async function getADConfig() {
    const isCurrent = latest.begin();
    const first = dataOrNull(await call(advertsApi.top, { advertType: AdvertType.HomePopUp, top: 1 }))?.[0];
    if (first && isCurrent()) setAdvert(first);
  }

  const schedule = useEffectEvent(async () => {
    if (await storage.get(AppShowAddDialogKey)) delay.start(getADConfig, SHOW_AFTER_MS);
  });
  useEffect(() => void schedule(), []);
  useAppEvent(AndroidFirstLogin, getADConfig);

  function dismiss(link?: string) {
    // If the user consented quickly, the delayed load is still pending, and would bring the advert back.
    delay.cancel();
    latest.cancel();
    void storage.remove(AppShowAddDialogKey);
    setAdvert(undefined);
    void CommonURLHandler.openURL(link);
    appEvents.emit(HomeUserHandleAddDialogNoti);
  }

  return (
    <Dialog
      bare
      visible={mayShow && advert !== undefined}
      label="活动推荐"
      onClose={() => dismiss()}
      style={styles.dialog}
    >
      {advert?.ImgUrl && advert !== unshowable ? (
        <Touchable
          label="查看活动"
          feedback="none"
          onPress={() => dismiss(decodeLink(advert.ExendInfo))}
          style={styles.frame}
        >
          <Picture
            uri={advert.ImgUrl}
            fit="contain"
            fallback={null}
            onLoad={(size) => size.width > 0 && setHeight((WIDTH * size.height) / size.width)}
            onError={() => setUnshowable(advert)}
            // Never 0: phones load no picture into a box without area. They also decode each picture at the size of its
            // box.
            style={[styles.picture, { height: height || WIDTH }]}
          />
        </Touchable>
      ) : null}
      <MaskCloseButton onPress={() => dismiss()} />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  dialog: { alignItems: 'center', gap: 30 },
  frame: { flexShrink: 1 },
  picture: { flexShrink: 1, width: WIDTH, borderRadius: radius.xl },
});
