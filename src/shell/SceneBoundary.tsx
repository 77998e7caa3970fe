import { Component, type ReactNode } from 'react';
import { logout } from '@/core/signIn';
import { store } from '@/core/store';
import { t } from '@/i18n';
import { RetryNotice } from '@/ui/SceneNotice';

interface Props {
  /** Nothing lies under the scene, and the menu has gone with it: signing out is the only way on. */
  first: boolean;
  children: ReactNode;
}

/** An error while a scene is drawn stays in that scene, which can be drawn anew. */
export class SceneBoundary extends Component<Props> {
  state = { failed: false };
  static getDerivedStateFromError = () => ({ failed: true });

  render() {
    if (!this.state.failed) return this.props.children;
    const signOut = { button: t('LOGOUT_TEXT'), onPress: () => store.dispatch(logout()) };
    return (
      <RetryNotice
        why="Something went wrong here."
        again={() => this.setState({ failed: false })}
        other={this.props.first ? signOut : undefined}
      />
    );
  }
}
