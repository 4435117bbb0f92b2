export const ThemeColor = '#F57B1B';

export const CommonTitleGrayColor = '#111111';
export const CommonSubTitleGrayColor = '#555555';
export const CommonLightGrayColor = '#999999';
export const Common333333 = '#333333';
export const Common444444 = '#444444';
export const CommonBoderGrayColor = '#D6D6D6';
export const CommonCCCCCC = '#CCCCCC';
export const CommonEEEEEE = '#EEEEEE';
export const CommonPlateGrayColor = '#EDEEF1';
export const CommonBackGroundColor = '#f5f5f5';
export const CommonF7F8FC = '#F7F8FC';
export const CommonLineColor = '#F6F7F9';
export const CommonWhite = '#FFFFFF';
export const CommonBlack = '#000000';
export const CommonOrangeColor = '#FF8D1A';
export const CommonBlueColor = '#2A82E4';
export const CommonFF3636 = '#FF3636';
export const CommonClearColor = 'rgba(255,255,255,0)';
export const CommonTransparent = 'rgba(0,0,0,0)';
export const CommonMaskColor = 'rgba(0,0,0,0.35)';
export const CommonMaskColor2 = 'rgba(0,0,0,0.3)';
export const CommonTransparentBlack_40 = 'rgba(0,0,0,0.4)';

// The deal-type label, one colour for each trade mode.
export const CommonJiShouColor = '#39AEFF';
export const CommonDanBaoColor = '#15ce9a';
export const CommonZhangHaoColor = '#ff5c3c';
export const CommonShangChengColor = '#ff3636';
export const CommonShouHuoColor = '#9c28b1';
export const CommonShouChongColor = '#00be6a';
export const CommonXuChongColor = '#fe7c2c';
export const CommonDaiChongColor = '#15AFCE';
export const CommonDianKaColor = '#4caf50';
export const CommonDianQuanColor = '#ff9800';
export const CommonDanBaoDaColor = '#e91663';
