import { Component, type ReactNode } from 'react';
import { SceneNotice } from '@/ui/SceneNotice';

/** An error while a scene is drawn stays in that scene, which can be drawn anew. */
export class SceneBoundary extends Component<{ children: ReactNode }> {
  state = { failed: false };
  static getDerivedStateFromError = () => ({ failed: true });

  render() {
    if (!this.state.failed) return this.props.children;
    return (
      <SceneNotice
        icon="alert-triangle"
        text="Something went wrong here."
        button="Try again"
        onPress={() => this.setState({ failed: false })}
      />
    );
  }
}
