import { CardType, RealNameState } from '#/core/api/newuser/codes';
import { pictures } from '#/sandbox/art/pictures';
import type { Clock } from '#/sandbox/world/clock';
import type { Ids } from '#/sandbox/world/ids';
import { demoAccounts } from '#/sandbox/world/seeds/accounts';

interface Freeze {
  reason: string;
  until: string;
}

/** Handlers change a user in place. An empty text means that the user has none. */
export interface User {
  id: string;
  /** How tests, seeds and the desk name the account. It never goes over the wire. */
  handle: string;
  /** What the account is for, as the desk shows it. */
  about: string;
  userName: string;
  /** An account can change its user name once. */
  mayRename: boolean;
  nickname: string;
  /** Its address, perhaps without a scheme. */
  avatar: string;
  phone: string;
  email: string;
  /** How the user wants to be reached about a trade. */
  contactPhone: string;
  qq: string;
  password: string;
  payPassword: string;
  realNameState: RealNameState;
  realName: string;
  idNumber: string;
  /** A code is not enough to change the phone or the pay password. */
  needsFaceCheck: boolean;
  cardType: CardType;
  registeredAt: string;
  frozen: { buying?: Freeze; publishing?: Freeze; consulting?: Freeze };
  /** What can still stop a login after the right password. */
  login: { lock?: Freeze; isInactive?: boolean; needsSecondStep?: boolean; isCancelling?: boolean };
}

type NewUser = Partial<Omit<User, 'id'>>;

export function createUsers(clock: Clock, ids: Ids) {
  const users: User[] = [];

  function add(details: NewUser): User {
    const id = String(10_086_000 + ids.next('user'));
    const user: User = {
      id,
      handle: `user-${id}`,
      about: 'Registered in this sandbox',
      userName: `vel${id}`,
      mayRename: details.userName === undefined,
      nickname: '',
      avatar: pictures.avatar(id),
      phone: '',
      email: '',
      contactPhone: details.phone ?? '',
      qq: '',
      password: '',
      payPassword: '',
      realNameState: RealNameState.None,
      realName: '',
      idNumber: '',
      needsFaceCheck: false,
      cardType: CardType.IdCard,
      registeredAt: clock.stamp(),
      frozen: {},
      login: {},
      ...details,
    };
    users.push(user);
    return user;
  }

  for (const account of demoAccounts(clock)) add(account);

  return {
    add,
    all: (): readonly User[] => users,
    byId: (id: string) => users.find((user) => user.id === id),

    /** Finds a user by what people type to log in: user name, phone or e-mail. */
    byLogin(login: string) {
      const typed = login.trim().toLowerCase();
      if (typed === '') return undefined;
      return users.find(({ userName, phone, email }) =>
        [userName, phone, email].some((each) => each.toLowerCase() === typed),
      );
    },

    /** Finds a user by handle. Only seeds, acts and tests name one, so an unknown handle is a mistake. */
    named(handle: string): User {
      const user = users.find((each) => each.handle === handle);
      if (!user) throw new Error(`There is no account "${handle}".`);
      return user;
    },
  };
}

export type Users = ReturnType<typeof createUsers>;
