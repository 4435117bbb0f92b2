import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Card } from '#/components/layout/Card';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import { useUntilRedraw } from '#/core/hooks/useUntilRedraw';
import { AgentPages } from '#/screens/order-confirm/unused/AgentPages';
import { AgentTile, type TradeServiceAgent } from '#/screens/order-confirm/unused/AgentTile';
import { MaintenancePanel, QueuePanel } from '#/screens/order-confirm/unused/WaitingPanels';

interface CustomerListViewProps {
  /** The agents, in pages. */
  fzList: readonly (readonly TradeServiceAgent[])[];
  /** The game is in maintenance. */
  isWeihu?: boolean;
  allCustomerBusy?: boolean;
  /** The user holds the priority privilege. */
  tq?: boolean;
  /** The user's member level. */
  level?: string;
  /** The user's place in the queue. */
  num?: number | string;
  /** Has no effect: no agent is chosen at first. */
  defaultIndex?: unknown;
  showStar?: boolean;
  selectCurrent?: (Id: string, ServiceFee: number) => void;
}

/** Lets a buyer pick the customer-service agent who handles the trade. */
export function CustomerListView(props: CustomerListViewProps) {
  const { fzList, isWeihu, allCustomerBusy, tq, level, num, showStar = true, selectCurrent } = props;
  const [isPrivilegeUsed, setPrivilegeUsed] = useUntilRedraw(props, false);
  // What the buyer has chosen is kept until the parent passes another list of agents.
  const [marks, setMarks] = useState<{ of: typeof fzList; chosenId?: string; areFreed?: boolean }>({
    of: fzList,
  });
  if (marks.of !== fzList) setMarks({ of: fzList });

  const showsList = !(isWeihu || allCustomerBusy) || (isPrivilegeUsed && fzList.length > 0);

  function claimPrivilege() {
    setPrivilegeUsed(true);
    setMarks({ ...marks, areFreed: true });
  }

  const renderAgent = (agent: TradeServiceAgent) => (
    <AgentTile
      key={agent.Id}
      agent={marks.areFreed ? { ...agent, IsBusy: false } : agent}
      isSelect={agent.Id === marks.chosenId}
      showStar={showStar}
      onPress={() => {
        selectCurrent?.(agent.Id, agent.ServiceFee);
        setMarks({ ...marks, chosenId: agent.Id });
      }}
    />
  );

  return (
    <Card flush>
      <Text role="heading" style={[CommonStyle.text15DefaultBoldStyle, styles.title]}>
        交易客服选择<Text style={CommonStyle.text15FF3636Style}>{' *'}</Text>
      </Text>
      {showsList && <AgentPages pages={fzList} renderAgent={renderAgent} />}
      {!showsList && allCustomerBusy && (
        <QueuePanel
          num={num}
          level={level}
          onUsePrivilege={tq && !isPrivilegeUsed ? claimPrivilege : undefined}
        />
      )}
      {!showsList && isWeihu && <MaintenancePanel />}
    </Card>
  );
}

const styles = StyleSheet.create({
  title: { padding: space.md, paddingBottom: space.sm },
});
