import { StyleSheet, View } from 'react-native';
import { MessageList } from '#/components/chat/MessageList';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { useHtmlPreload } from '#/components/html/HtmlView';
import { Page } from '#/components/layout/Page';
import { CommonBackGroundColor, CommonWhite } from '#/core/constants/colors';
import type { ScreenProps } from '#/core/navigation/routes';
import { useBottomInset } from '#/core/platform/bottomInset';
import { FocusScope } from '#/core/platform/focus/FocusScope';
import type { ChatItem } from '#/screens/service/client/items';
import { viewOf } from '#/screens/service/client/viewOf';
import { RobotChatEvaluationView } from '#/screens/service/evaluation/RobotChatEvaluationView';
import { RobotChatInputView } from '#/screens/service/input/RobotChatInputView';
import { RobotChatQueueView } from '#/screens/service/robot-views/RobotChatQueueView';
import { RobotChatTopView } from '#/screens/service/robot-views/RobotChatTopView';
import { type ChatItemActions, ChatItemView } from './ChatItemView';
import { ConsultedGoods } from './ConsultedGoods';
import { SmartTips } from './SmartTips';
import { usePulling } from './usePulling';
import { useRating } from './useRating';
import { useRobotChat } from './useRobotChat';
import { useWriting } from './useWriting';

const keyOf = (item: ChatItem) => String(item.key);

/** Customer service: a robot, and the human agents who take over from it. With a goods number, about those goods. */
export function RobotChat({ route }: ScreenProps<'RobotChat'>) {
  const goodsNum = route.params?.goodsNum;
  const engine = useRobotChat(route);
  const { chat, endRequests, status, retry, refusal } = engine;
  const writing = useWriting(goodsNum ?? '', engine);
  const pulling = usePulling(engine);
  const rating = useRating(engine);
  const paddingBottom = useBottomInset();
  const isWaiting = chat.queueNumber > 0;
  useHtmlPreload();

  const actions: ChatItemActions = {
    askRobot: writing.askRobot,
    judgeAnswer: writing.judgeAnswer,
    chooseProblemType: engine.chooseProblemType,
    transfer: engine.transfer,
  };
  const renderRow = (item: ChatItem) => <ChatItemView item={item} {...actions} />;

  const footer = (
    <View style={[styles.footer, { paddingBottom }]}>
      <SmartTips tips={writing.smartTips} choose={writing.chooseTip} />
      <RobotChatInputView
        defaultValue={writing.written}
        isEnd={chat.isEnded}
        isService={chat.isWithAgent}
        backgroundColor={CommonWhite}
        send={writing.send}
        smartTipClick={writing.typeOn}
        selectMedia={writing.selectMedia}
        startNewSession={engine.startNewSession}
        endSessionByUser={engine.endSessionByUser}
        evaluation={rating.open}
      />
    </View>
  );

  return (
    <View style={styles.screen}>
      <RobotChatTopView robotInfo={chat.agent} isWait={isWaiting} isDetail={Boolean(goodsNum)} />
      <FocusScope active={!isWaiting}>
        <Page
          header={goodsNum ? <ConsultedGoods goodsNum={goodsNum} /> : null}
          footer={footer}
          background={CommonBackGroundColor}
        >
          <MessageList
            rows={chat.items}
            {...pulling}
            endRequests={endRequests}
            status={status}
            onRetry={retry}
            keyOf={keyOf}
            kindOf={viewOf}
            renderRow={renderRow}
          />
        </Page>
      </FocusScope>
      <RobotChatQueueView visiable={isWaiting} num={chat.queueNumber} backgroundColor={CommonWhite} />
      <RobotChatEvaluationView visible={rating.visible} close={rating.close} submit={rating.submit} />
      <CommonAlert
        visible={refusal !== undefined}
        title={refusal}
        sure="好的"
        sureClick={engine.closeRefusal}
        onBack={engine.closeRefusal}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  footer: { backgroundColor: CommonWhite },
});
