import { BubbleFrame, type BubbleProps } from './BubbleFrame';
import { RichBody, type RichInputs } from './RichBody';

export function OrderChatTextMessage(props: BubbleProps & RichInputs) {
  return (
    <BubbleFrame row={props.row} isSender={props.isSender}>
      <RichBody {...props} body={props.row.content.MsgContent} />
    </BubbleFrame>
  );
}
