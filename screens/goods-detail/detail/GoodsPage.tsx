import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SellerInfoCard } from '#/components/goods/seller/SellerInfoCard';
import { useScreenshotViewer } from '#/components/goods/useScreenshotViewer';
import { FloatButtonView } from '#/components/lists/FloatButtonView';
import { TabStrip } from '#/components/tabs/TabStrip';
import { CommonWhite } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { handleImageUrl } from '#/core/text/addresses';
import { ShareHeader } from '#/screens/goods-detail/parts/ShareHeader';
import { GoodsShare } from '#/screens/goods-detail/share/GoodsShare';
import { GoodsDetailBottomView } from './bar/GoodsDetailBottomView';
import { allowsPriceCut, backCurrentTabs, guaranteesOf, hasScreenshots, serverTextOf } from './facts';
import { infoRowsOf } from './infoRows';
import { GuaranteeStrip } from './sections/GuaranteeStrip';
import { InfoSection } from './sections/InfoSection';
import { PriceBlock } from './sections/PriceBlock';
import { createPageMoves, PageMoves } from './sections/pageMoves';
import { ReportSection } from './sections/ReportSection';
import type { Viewing } from './sections/ScreenshotList';
import { ScreenshotsSection } from './sections/ScreenshotsSection';
import { TradeFlowSection } from './sections/TradeFlowSection';
import { type GoodsWithOrder, judgeGoodsTip } from './tips';
import { useBuyFlow } from './useBuyFlow';
import { useConsultation } from './useConsultation';
import type { GoodsDetailState } from './useGoodsDetail';
import { usePurchaseAfterLogin } from './usePurchaseAfterLogin';
import { useScrollSpy } from './useScrollSpy';

interface GoodsPageProps extends Omit<GoodsDetailState, 'detail' | 'hasFailed'> {
  detail: GoodsWithOrder;
  onBack: () => void;
}

/** The page of loaded goods. It unmounts while other goods load, which resets all its state. */
export function GoodsPage(props: GoodsPageProps) {
  const { shopNumber, detail, seller, isCollect, chat, game, gameModel, prompt, reloadData, onBack } = props;
  // The game from the detail. Used until the catalogue has answered.
  const ownGame = detail.GameInfo?.GameInfo;
  const tabs = backCurrentTabs(detail);
  const serverText = serverTextOf(game);

  const { page, sectionRef, ...spy } = useScrollSpy(tabs);
  const goodsTip = judgeGoodsTip(detail, gameModel);
  const [moves] = useState(createPageMoves);
  const tellMove = () => moves.emit('moved', undefined);
  const buyFlow = useBuyFlow({
    shopNumber,
    gameId: game?.gameId || (ownGame?.Id ?? ''),
    dealType: detail.DealType,
    goodsVersion: detail.GoodsVersion,
    allowsOrder: goodsTip.allowsOrder,
  });
  const pending = usePurchaseAfterLogin(buyFlow);
  const serviceClick = useConsultation(shopNumber, chat?.ChatType);
  const [isSharing, setSharing] = useState(false);
  const showScreenshots = useScreenshotViewer();
  const view = ({ pictures, ...rest }: Viewing) =>
    showScreenshots({ images: pictures.map((url) => ({ url })), ...rest });

  return (
    <>
      <ShareHeader
        title="商品详情"
        backgroundColor={spy.isScrolled ? CommonWhite : undefined}
        onBack={onBack}
        onShare={() => setSharing(true)}
      />
      <View style={styles.body}>
        <ScrollView
          ref={page}
          onScroll={(event) => {
            spy.onScroll(event);
            tellMove();
          }}
          onContentSizeChange={tellMove}
          scrollEventThrottle={16}
          contentContainerStyle={styles.page}
        >
          <PageMoves value={moves}>
            <PriceBlock detail={detail} gameType={(gameModel ?? ownGame)?.Type} serverText={serverText} />
            <GuaranteeStrip guarantees={guaranteesOf(detail)} />
            {hasScreenshots(detail) && (
              <ScreenshotsSection ref={sectionRef('商品截图')} detail={detail} onView={view} />
            )}
            <SellerInfoCard sellerInfo={seller} containerStyle={styles.seller} />
            <InfoSection ref={sectionRef('商品信息')} rows={infoRowsOf(detail, game, prompt)} />
            <ReportSection ref={sectionRef('验证报告')} report={detail.VerificationReport} onView={view} />
            <TradeFlowSection ref={sectionRef('交易流程')} />
          </PageMoves>
        </ScrollView>
        {spy.showsTabs && spy.activeTab && (
          <TabStrip
            tabs={tabs.map((tab) => ({ key: tab, label: tab }))}
            value={spy.activeTab}
            onChange={spy.scrollModule}
            selectedTextStyle={styles.activeTab}
            style={styles.tabs}
          />
        )}
        <FloatButtonView show={spy.showsBackToTop} bottom={28} onClickTopBack={spy.scrollToTop} />
      </View>
      <GoodsDetailBottomView
        buyFlow={buyFlow}
        shopNumber={shopNumber}
        typeId={game?.goodsTypeId || detail.GoodsType}
        price={detail.PromotionPrice}
        goodsTip={pending.tip ?? goodsTip}
        isCollect={isCollect}
        canChat={Boolean(chat?.IsOpenChat)}
        chatType={chat?.ChatType}
        isReduction={allowsPriceCut(detail) && !detail.ownOrderId && !detail.mayHaveOrder}
        serviceClick={serviceClick}
        buyClick={pending.buyAfterLogin}
        reloadData={reloadData}
      />
      <GoodsShare
        visible={isSharing}
        isDetail
        shopNumber={shopNumber}
        title={detail.Title}
        contet={game && `${game.gameName}/${serverText}`}
        imgUrl={handleImageUrl(ownGame?.Icon) ?? undefined}
        cancel={() => setSharing(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  // Room for the back-to-top button under the last line.
  page: { paddingBottom: 68 },
  seller: { marginTop: space.md },
  tabs: {
    position: 'absolute',
    top: 0,
    right: 0,
    left: 0,
    height: 47,
    boxShadow: '0 6px 8px -4px rgba(17,17,17,0.08)',
  },
  activeTab: { fontSize: fontSize.title },
});
