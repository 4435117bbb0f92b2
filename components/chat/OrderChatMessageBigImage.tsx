import { Touchable } from '#/components/controls/Touchable';
import { ImageBrowserTool } from '#/core/media/ImageBrowserTool';
import { handleImageUrl } from '#/core/text/addresses';
import { ChatPicture } from './ChatPicture';

/** A picture in its own proportions, which opens on a tap. */
export function OrderChatMessageBigImage({ content }: { content: string }) {
  const url = handleImageUrl(content) ?? '';
  return (
    <Touchable label="查看图片" onPress={() => ImageBrowserTool.showImage([{ type: 'image', url }], 0)}>
      <ChatPicture key={url} address={url} />
    </Touchable>
  );
}
