import { RuledCard } from '#/components/layout/RuledCard';
import { type UserContact, userContactApi } from '#/core/api/newuser/userContact';
import { useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';
import type { Outcome } from '#/core/request/outcome';
import { LoginTool } from '#/core/session/LoginTool';
import { CommonInput } from './CommonInput';
import { SIDE } from './measures';

interface ContactQQViewProps {
  /** The phone number that the form holds. */
  mobile: string;
  /** Without it only the phone is asked for. */
  qq?: string;
  contractMoblie: (phone: string) => void;
  contractQQ?: (qq: string) => void;
  /** Called with the stored contact of a logged-in user. Without it nothing is loaded. */
  initMobileQQ?: (contact: UserContact) => void;
}

/** How customer service can reach the user. */
export function ContactQQView({ mobile, qq, contractMoblie, contractQQ, initMobileQQ }: ContactQQViewProps) {
  useLoad(
    async (options): Promise<Outcome<UserContact | null>> => {
      const login = await LoginTool.checkLogin(options);
      if (!login.ok) return login;
      if (!login.data) return { ok: true, data: null };
      const contact = await call(userContactApi.get, undefined, options);
      if (contact.ok && contact.data) initMobileQQ?.(contact.data);
      return contact;
    },
    { enabled: initMobileQQ !== undefined },
  );

  return (
    <RuledCard inset={SIDE}>
      <CommonInput
        title="您的联系电话"
        placeholder="请输入您的联系电话"
        isPhoneNum
        keytype="number-pad"
        inputContent={mobile}
        callBackText={contractMoblie}
      />
      {qq !== undefined && (
        <CommonInput
          title="您的QQ号码"
          placeholder="请输入您的QQ号码"
          keytype="number-pad"
          inputContent={qq}
          callBackText={contractQQ}
        />
      )}
    </RuledCard>
  );
}
