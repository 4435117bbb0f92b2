import { ChatPicture } from '#/components/chat/ChatPicture';
import { Touchable } from '#/components/controls/Touchable';
import { ImageBrowserTool } from '#/core/media/ImageBrowserTool';
import { handleImageUrl } from '#/core/text/addresses';
import { BubbleFrame, type BubbleProps } from './BubbleFrame';

export function OrderChatImageMessage({ row, isSender }: BubbleProps) {
  const url = handleImageUrl(row.content.MsgContent) ?? '';
  return (
    <BubbleFrame row={row} isSender={isSender}>
      <Touchable label="查看图片" onPress={() => ImageBrowserTool.showImage([{ type: 'image', url }], 0)}>
        <ChatPicture address={url} />
      </Touchable>
    </BubbleFrame>
  );
}
