import { RecommendContainerView } from '#/screens/home/recommended/RecommendContainerView';

export function Home() {
  return <RecommendContainerView />;
}
