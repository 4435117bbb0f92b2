import { Component, type ReactNode } from 'react';
import { NoticePage } from '#/app/pages/NoticePage';
import { Button } from '#/components/controls/Button';
import { goBack } from '#/core/navigation/navigate';
import { crashReporter } from '#/core/platform/crashReporter';

/** Keeps one screen's fault from taking the app down: it is reported, and the user can go on. */
export class ScreenBoundary extends Component<{ children: ReactNode; canGoBack?: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown) {
    crashReporter.captureException(error);
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return (
      <NoticePage>
        <Button label="重试" onPress={() => this.setState({ hasFailed: false })} />
        {this.props.canGoBack && <Button label="返回上一页" variant="outline" onPress={goBack} />}
      </NoticePage>
    );
  }
}
