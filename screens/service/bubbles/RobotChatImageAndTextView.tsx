/*
 * Draws a message that may hold markup: its content is turned into HTML, and the HTML view lays
 * out the words and hands links and images back to this code. Links open in the app through the
 * shared lock, and images are drawn as an emoji or as a thumbnail, depending on their address.
 */
import { StyleSheet, View } from 'react-native';
import { HtmlView } from '#/components/html/HtmlView';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonBlueColor } from '#/core/constants/colors';
import { radius, space, themeTint } from '#/core/constants/theme';
import { handleImageUrl } from '#/core/text/addresses';
import { Bubble } from './Bubble';
import { BubbleFrame, type BubbleProps } from './BubbleFrame';
import { useLinkPress } from './Link';
import { richHtml } from './richHtml';
import { Thumbnail } from './Thumbnail';

/** Words with pictures among them. */
export function RobotChatImageAndTextView({ message, isSender }: BubbleProps) {
  const openLink = useLinkPress();
  return (
    <BubbleFrame message={message} isSender={isSender}>
      <Bubble isSender={isSender}>
        <HtmlView
          html={richHtml(message.Content)}
          selectable
          textStyle={CommonStyle.text14WhiteStyle}
          linkStyle={styles.link}
          onTapLink={openLink}
          renderImage={({ src }) => <RichPicture address={src} />}
        />
      </Bubble>
    </BubbleFrame>
  );
}

/**
 * An address containing "emoji" is drawn 128 by 128 and can't be pressed. Other pictures become a
 * thumbnail that opens a viewer with that picture alone, and an address that can't be completed
 * becomes an empty one.
 */
function RichPicture({ address }: { address: string }) {
  return (
    <View style={styles.picture}>
      {address.includes('emoji') ? (
        <Picture uri={address} fit="contain" style={styles.emoji} />
      ) : (
        <Thumbnail addresses={[handleImageUrl(address) ?? '']} radius={radius.lg} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Blue cannot be read on orange.
  link: { color: CommonBlueColor, backgroundColor: themeTint },
  picture: { alignItems: 'center', marginVertical: space.xs },
  emoji: { width: 128, height: 128 },
});
