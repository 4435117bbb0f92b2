import { ServiceSender } from '#/core/api/consult/serviceChat';
import type { BusinessTypeOption } from '#/core/api/consult/serviceDialog';
import { CommonWhite } from '#/core/constants/colors';
import { RobotChatImageAndTextView } from '#/screens/service/bubbles/RobotChatImageAndTextView';
import { RobotChatImageView } from '#/screens/service/bubbles/RobotChatImageView';
import { RobotChatNormalItemView } from '#/screens/service/bubbles/RobotChatNormalItemView';
import { RobotChatVideoView } from '#/screens/service/bubbles/RobotChatVideoView';
import type { ChatItem } from '#/screens/service/client/items';
import { viewOf } from '#/screens/service/client/viewOf';
import { RobotChatEvaluationedView } from '#/screens/service/evaluation/RobotChatEvaluationedView';
import { RobotChooseQuestionTypeView } from '#/screens/service/robot-views/RobotChooseQuestionTypeView';
import { RobotQuestionResolveView } from '#/screens/service/robot-views/RobotQuestionResolveView';
import { RobotTurnArtificalView } from '#/screens/service/robot-views/RobotTurnArtificalView';

export interface ChatItemActions {
  askRobot: (question: string) => void;
  /** `pid` comes from the robot's answer. */
  judgeAnswer: (isResolved: boolean, pid: string) => void;
  chooseProblemType: () => void;
  transfer: (business: BusinessTypeOption['Id']) => void;
}

/** One row of the chat. */
export function ChatItemView({ item, ...actions }: ChatItemActions & { item: ChatItem }) {
  switch (item.type) {
    case 'TurnArtifical':
      return <RobotTurnArtificalView turnArtifical={actions.chooseProblemType} />;
    case 'chooseTurnArtifical':
      return (
        <RobotChooseQuestionTypeView
          item={item}
          datas={item.chooseOptions}
          backgroundColor={CommonWhite}
          selectClick={actions.transfer}
        />
      );
    case 'Evalution':
      return <RobotChatEvaluationedView message={item} />;
  }

  const bubble = { message: item, isSender: item.SenderType === ServiceSender.User };
  switch (viewOf(item)) {
    case 'resolve':
      return (
        <RobotQuestionResolveView
          message={item}
          backgroundColor={CommonWhite}
          chooseClick={(isResolved) => actions.judgeAnswer(isResolved, item.extra.Pid ?? '')}
        />
      );
    case 'image':
      return <RobotChatImageView {...bubble} />;
    case 'video':
      return <RobotChatVideoView {...bubble} />;
    case 'imageAndText':
      return <RobotChatImageAndTextView {...bubble} />;
    default:
      return (
        <RobotChatNormalItemView
          {...bubble}
          backgroundColor={CommonWhite}
          chooseQuestion={actions.askRobot}
        />
      );
  }
}
