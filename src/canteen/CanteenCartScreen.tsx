/*
 * Shows the products with a count above 0 and their total, and leads on to the checkout. The
 * counts live in the store, while the cart remembers only the places of its products in that list.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import type { Id } from '@/core/login';
import { sceneOf, scenes, useScene } from '@/core/scenes';
import { SubmitButton } from '@/ui/form/SubmitButton';
import { MessageView } from '@/ui/status';
import { useTitleBar } from '@/ui/TitleBar';
import { ProductList } from './ProductList';
import { chargeOf, lineAmount, priceText, productsIn } from './products';

export interface CartBag {
  register_id: Id;
  /** The scene that the order was put together in. */
  menu?: string;
}

/** What the customer takes, and what it costs. */
export function CanteenCartScreen({ register_id, menu }: CartBag) {
  const { back } = useScene();
  const products = useSelector(productsIn);
  // A product stays here when its count goes back to 0.
  const [places] = useState(() => products.flatMap(({ count }, at) => (count > 0 ? [at] : [])));
  // Rows are read afresh from the store by place, so a changed count shows at once. A place that
  // the store no longer fills is skipped.
  const rows = places.flatMap((at) => products[at] ?? []);
  const charge = chargeOf(rows);
  // Going back also refreshes the menu scene, where one was named; the current time makes
  // `renewed` differ from one return to the next.
  const startAnew = () => {
    back();
    if (menu) sceneOf(menu).refresh({ renewed: Date.now() });
  };
  useTitleBar({ left: { label: 'Back', icon: 'arrow-left', onPress: startAnew } });

  if (!rows.length) return <MessageView Message="Your cart is empty" />;
  return (
    <View style={styles.page}>
      <ProductList products={rows} places={places} priceOf={lineAmount} contentContainerStyle={styles.list} />
      <SubmitButton
        ButtonText={`Charge: ${priceText(charge)}`}
        idle={Number.isNaN(charge)}
        onPressSubmit={() => scenes.open('addOrder', { charges: String(charge), Cart: rows, register_id })}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, list: { paddingVertical: 6 } });
