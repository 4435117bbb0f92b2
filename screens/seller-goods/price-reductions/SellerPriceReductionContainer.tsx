import type { ScreenProps } from '#/core/navigation/routes';
import { SELLER } from './list/sides';
import { TabbedRequests } from './list/TabbedRequests';

export function SellerPriceReductionContainer({ route }: ScreenProps<'SellerPriceReductionContainer'>) {
  return <TabbedRequests side={SELLER} defaultSelect={route.params?.defaultSelect} />;
}
