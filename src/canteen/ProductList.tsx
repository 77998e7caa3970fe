/*
 * Lays products out as cards and passes header, footer and empty view on to FlatList. Each card
 * gets its place in the store's list, because countProduct finds a product by that: with places
 * [0, 3] the second card counts product 3.
 */
import type { ComponentProps } from 'react';
import { FlatList } from 'react-native';
import { useScreen } from '@/ui/useScreen';
import { ProductCard } from './ProductCard';
import type { ProductRecord } from './products';

interface Props
  extends Pick<
    ComponentProps<typeof FlatList<ProductRecord>>,
    'ListHeaderComponent' | 'ListEmptyComponent' | 'ListFooterComponent' | 'contentContainerStyle'
  > {
  products: ProductRecord[];
  /** Where each stands among all products, when these are only some. */
  places?: number[];
  priceOf: (product: ProductRecord) => ProductRecord['price'];
}

/** Products to count, side by side where there is room. */
export function ProductList({ products, places, priceOf, ...list }: Props) {
  const { tablet } = useScreen();
  // Also the list's key, since FlatList can't change numColumns while mounted; a new key builds it
  // afresh.
  const columns = tablet ? 2 : 1;
  return (
    <FlatList
      {...list}
      key={columns}
      numColumns={columns}
      data={products}
      keyExtractor={(_, row) => String(row)}
      keyboardShouldPersistTaps="handled"
      renderItem={({ item, index }) => (
        <ProductCard product={item} at={places ? places[index]! : index} price={priceOf(item)} />
      )}
    />
  );
}
