/*
 * Shows the state of a user's verification with the card type, name and number on record. Two
 * loads run on mounting: the certificate status, which feeds the headline and the rows, and the
 * profile, which is read for the avatar alone. One derived value, the refusal reason, decides both
 * whether an extra row appears and whether the button does, so the two can't disagree.
 */
import { StyleSheet, Text } from 'react-native';
import { PublishNextButton } from '#/components/controls/PublishNextButton';
import { Card } from '#/components/layout/Card';
import { Page } from '#/components/layout/Page';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { DefaultAvatar } from '#/components/user/DefaultAvatar';
import { profileApi } from '#/core/api/newuser/profile';
import { realNameApi } from '#/core/api/newuser/realName';
import { CommonClearColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { useLoad } from '#/core/hooks/useLoad';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { call } from '#/core/request/call';
import { cardNameOf } from './cardTypes';

/**
 * Shared by the picture and its fallback, so the layout keeps its size whichever of them is drawn.
 */
const AVATAR = 64;

/** The user's real-name record. If it was refused for a reason, a button leads to a new verification. */
export function RealNameCompleted() {
  const status = useLoad((options) => call(realNameApi.certificateStatus, undefined, options));
  const user = useLoad((options) => call(profileApi.baseInfo, undefined, options));
  // Until the status has loaded, each of these is undefined: the labels stand with blank values
  // and the headline is empty.
  const { IsCertificate, State, CardType, RealName, CardNo, FailedReason } = status.data ?? {};
  // A FailedReason that comes with any other State is ignored.
  const reason = State === '认证失败' ? FailedReason : undefined;

  // Number() accepts 1 as well as "1". Without this check cardNameOf(undefined) would name the
  // card 其他证件 while the record is still loading. The labels serve as React keys below, so they
  // must differ.
  const facts = [
    ['证件类型：', Number(IsCertificate) === 1 ? cardNameOf(CardType) : ''],
    ['真实姓名：', RealName],
    ['证件号码：', CardNo],
  ];
  if (reason) facts.push(['失败原因：', reason]);

  return (
    <Page scroll>
      <Card style={styles.card}>
        <Picture uri={user.data?.Avatar} fallback={<DefaultAvatar size={AVATAR} />} style={styles.avatar} />
        <Text role="heading" style={styles.headline}>
          {State === '已认证' ? '您已完成实名认证' : State}
        </Text>
        {facts.map(([label, value]) => (
          <Text key={label} style={[CommonStyle.text14SubTitleStyle, styles.fact]}>
            {label}
            <Text style={CommonStyle.text14DefaultStyle}>{value}</Text>
          </Text>
        ))}
      </Card>
      {reason && (
        <PublishNextButton
          enable
          bgColor={CommonClearColor}
          style={styles.next}
          tapNextBtn={() => NavigationHelper.pushNextComponent('RealNameChooseWay', '实名认证')}
        />
      )}
    </Page>
  );
}

/**
 * The card centres its children; alignSelf on fact stretches each row to the full width, so that
 * the rows line up at their start.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', paddingHorizontal: space.lg, paddingVertical: space.xl },
  avatar: { width: AVATAR, height: AVATAR, borderRadius: radius.pill },
  headline: { marginTop: space.md, marginBottom: space.lg, fontSize: fontSize.heading, fontWeight: '600' },
  fact: { alignSelf: 'stretch', paddingVertical: 6, lineHeight: 20 },
  next: { marginTop: space.md },
});
