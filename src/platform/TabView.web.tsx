import { cloneElement, type ReactElement } from 'react';
import type { ViewProps } from 'react-native';
import { type Route, type TabViewProps, TabView as useTabView } from 'react-native-tab-view';

/**
 * In a browser a scene has no width behind another one, and tabs without a width drop all that isn't seen, with what was
 * entered there. So these aren't told of it and keep their last width. Called like a hook, the tabs hand out the view that
 * would tell them.
 *
 * A new width would also take the focus from whoever writes while the phone is turned. A tab that is left loses it anyway.
 */
export function TabView<Tab extends Route>(tabs: TabViewProps<Tab>) {
  const view = useTabView({ ...tabs, keyboardDismissMode: 'none' }) as ReactElement<
    Required<Pick<ViewProps, 'onLayout'>>
  >;
  return cloneElement(view, {
    onLayout: (event) => {
      if (event.nativeEvent.layout.width) view.props.onLayout(event);
    },
  });
}
