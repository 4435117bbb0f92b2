import { CardType } from '#/core/api/newuser/codes';
import { Helper, isHKMacaoCard, isHKMacaoPass, isTaiwanCard, isTaiwanPass } from '#/core/validation/identity';

export interface IdentityCard {
  code: CardType;
  name: string;
  isCardNumber: (text: string) => boolean;
  /** Also takes the holder's birth date and sex, and a photo of the card. */
  isTravelPermit: boolean;
}

/** The cards that prove a real name, in the order of the list that the user picks from. */
export const IDENTITY_CARDS: IdentityCard[] = [
  { code: CardType.IdCard, name: '身份证', isCardNumber: Helper.isIDCardNumber, isTravelPermit: false },
  {
    code: CardType.HKMacaoResidence,
    name: '港澳居民居住证',
    isCardNumber: isHKMacaoCard,
    isTravelPermit: false,
  },
  {
    code: CardType.TaiwanResidence,
    name: '台湾居民居住证',
    isCardNumber: isTaiwanCard,
    isTravelPermit: false,
  },
  {
    code: CardType.HKMacaoPermit,
    name: '港澳居民来往大陆通行证',
    isCardNumber: isHKMacaoPass,
    isTravelPermit: true,
  },
  {
    code: CardType.TaiwanPermit,
    name: '台湾居民来往大陆通行证',
    isCardNumber: isTaiwanPass,
    isTravelPermit: true,
  },
];

export const cardNameOf = (code: CardType | undefined) =>
  IDENTITY_CARDS.find((card) => card.code === code)?.name ?? '其他证件';
