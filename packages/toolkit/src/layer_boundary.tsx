import { Component, type ReactNode } from 'react';

type Props = { broken: (retry: () => void) => ReactNode; children: ReactNode };

/** Keeps the fault of one page from taking the app with it; the error still reaches the app's handler. */
export class LayerBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown) {
    reportError(error);
  }

  private readonly retry = () => this.setState({ hasFailed: false });

  override render() {
    return this.state.hasFailed ? this.props.broken(this.retry) : this.props.children;
  }
}
