import { Component, type ReactNode } from 'react';
import { RetryNotice } from '@/ui/SceneNotice';

/** An error while a scene is drawn stays in that scene, which can be drawn anew. */
export class SceneBoundary extends Component<{ children: ReactNode }> {
  state = { failed: false };
  static getDerivedStateFromError = () => ({ failed: true });

  render() {
    if (!this.state.failed) return this.props.children;
    return <RetryNotice why="Something went wrong here." again={() => this.setState({ failed: false })} />;
  }
}
