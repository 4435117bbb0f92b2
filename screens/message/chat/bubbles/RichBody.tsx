import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { HtmlView } from '#/components/html/HtmlView';
import { ImageViewerModal } from '#/components/media/ImageViewerModal';
import { ChatMessageType } from '#/core/api/imservice/chatMessage';
import { OrderStatus } from '#/core/api/order/codes';
import { CommonBlack, CommonWhite } from '#/core/constants/colors';
import { contractHosts } from '#/core/constants/settings';
import { fontSize, radius, space, themeTint } from '#/core/constants/theme';
import { usePxToDp } from '#/core/hooks/usePxToDp';
import { device } from '#/core/platform/device';
import { handleImageUrl } from '#/core/text/addresses';
import { copyText } from '#/core/text/copyText';
import { stripHtml } from '#/core/text/html';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { SERVICE_MENTION } from '#/screens/message/chat/content';
import type { MentionEntry } from '#/screens/message/chat/input/mentions';
import { type BubbleProps, OWN_COLOR } from './BubbleFrame';
import { bodyToHtml, IMAGE_LINK } from './bodyToHtml';

const ENDED_STATES: unknown[] = [OrderStatus.Completed, OrderStatus.Cancelled, '交易成功', '交易取消'];

export interface RichInputs {
  /** The order's status, as a code or a word. After the order has ended, its contract can't be signed. */
  orderState?: OrderStatus | string;
  /** Without this list, the placeholders of mentions show as they were sent. */
  mentionList?: readonly MentionEntry[];
  /** Called with the URL of a pressed link. */
  aClick?: (address: string) => void;
}

/** A bubble of words, emoji, links and pictures. */
export function RichBody({
  body,
  row,
  isSender,
  orderState,
  mentionList = [],
  aClick,
}: BubbleProps & RichInputs & { body: string }) {
  const [viewer, setViewer] = useState<{ url: string | null; show: boolean }>();
  const pxToDp = usePxToDp();
  const isAndroid = device.os === 'android';
  // Blue can't be read on an own bubble's orange, so mentions there get a pale background.
  const mentionStyle = `color:${SERVICE_MENTION.color}${isSender ? `;background-color:${themeTint}` : ''}`;

  function follow(address: string, anchorClass: string | undefined) {
    if (ENDED_STATES.includes(orderState) && contractHosts.some((host) => address.includes(host))) {
      ToastUtil.showText('合同已失效，不支持继续签署');
    } else if (anchorClass === IMAGE_LINK) {
      setViewer({ url: handleImageUrl(address.replace(/^about:/, '')), show: true });
    } else {
      aClick?.(address);
    }
  }

  async function copy() {
    await copyText(stripHtml(body));
  }

  const isNotice = row.content.Type === ChatMessageType.Notice;
  const bubble = [
    styles.bubble,
    { maxWidth: pxToDp(220) },
    isSender ? styles.own : [styles.other, isNotice && styles.notice],
  ];
  const text = (
    <HtmlView
      html={bodyToHtml(body, mentionList.length > 0 ? mentionStyle : undefined)}
      selectable={!isAndroid}
      textStyle={[styles.text, isSender && styles.ownText]}
      linkStyle={[styles.link, isSender && styles.ownLink]}
      onTapAnchor={follow}
    />
  );

  return (
    <>
      {isAndroid ? (
        <Pressable accessible={false} tabIndex={-1} onLongPress={copy} style={bubble}>
          {text}
        </Pressable>
      ) : (
        <View style={bubble}>{text}</View>
      )}
      {viewer && (
        <ImageViewerModal
          show={viewer.show}
          images={[viewer]}
          closeViewerModle={() => setViewer({ ...viewer, show: false })}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  bubble: { paddingHorizontal: space.md, paddingVertical: space.sm, borderRadius: 14 },
  own: { borderTopRightRadius: radius.xs, backgroundColor: OWN_COLOR },
  other: { borderTopLeftRadius: radius.xs, backgroundColor: CommonWhite },
  // A border, since the tint is as pale as the page.
  notice: { borderWidth: 1, borderColor: '#FFE0C7', backgroundColor: themeTint },
  text: { fontSize: fontSize.label, color: CommonBlack },
  ownText: { color: CommonWhite },
  link: { color: '#007AFF', textDecorationLine: 'underline' },
  ownLink: { backgroundColor: themeTint },
});
