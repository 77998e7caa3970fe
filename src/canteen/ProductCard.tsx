/*
 * Draws one product with its picture, price and a counter. The card keeps no count itself: a press
 * dispatches countProduct with the product's place, the store gets a new list, and the new count
 * returns through the props. That step copies only the changed record and leaves the others as the
 * same objects, which is what lets memo skip their cards.
 */
import { memo, useState } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { resizedUrl } from '@/core/settings';
import type { store } from '@/core/store';
import { Icon } from '@/ui/Icon';
import { theme } from '@/ui/theme';
import { useScreen } from '@/ui/useScreen';
import { countProduct, type ProductRecord, priceText } from './products';

/** Beside each card. */
const GAP = 12;

interface Props {
  product: ProductRecord;
  /** Its place in the list of products. */
  at: number;
  /**
   * Handed over apart from the product, so that the list's owner decides through priceOf what is
   * shown here.
   */
  price: ProductRecord['price'];
}

/** A product, and how many of it are ordered. A press on one card redraws no other, however long the list is. */
export const ProductCard = memo(({ product: { product_name, product_image, count }, at, price }: Props) => {
  const dispatch = useDispatch<typeof store.dispatch>();
  const { wide, width, tablet } = useScreen();
  // Set when the picture can't be loaded; the cup icon then takes its place, as it does for a
  // product without a picture.
  const [missing, setMissing] = useState(false);
  const size = wide(28);
  // Sends only the direction, never a new total worked out from the count on the card, which may
  // be behind after quick presses. The store stops at 0.
  const step = (by: 1 | -1) => () => dispatch(countProduct(at, by));
  // On a tablet two cards fill a row: at a width of 800 each is 400 - 24 = 376 wide, and its
  // margins of 12 on both sides bring it back to 400.
  return (
    <View style={[styles.card, tablet && { width: width / 2 - 2 * GAP }]}>
      <View style={[styles.picture, { width: size, height: size }]}>
        {product_image && !missing ? (
          <Image
            source={{ uri: resizedUrl('50x50', 'product_image', product_image) }}
            onError={() => setMissing(true)}
            style={{ width: size, height: size }}
            aria-hidden
          />
        ) : (
          <Icon name="coffee" size={size / 3} color={theme.faint} />
        )}
      </View>
      <View style={styles.texts}>
        <Text style={styles.name}>{product_name}</Text>
        <Text style={styles.price}>{`Price : ${priceText(price)}`}</Text>
        <View style={styles.counter} role="group" aria-label={product_name}>
          <Step icon="minus" label={`${product_name} -`} onPress={step(-1)} disabled={!count} />
          <Text style={styles.count}>{count}</Text>
          <Step icon="plus" label={`${product_name} +`} onPress={step(1)} />
        </View>
      </View>
    </View>
  );
});

interface StepProps {
  icon: 'minus' | 'plus';
  /**
   * Read out only. It carries the product's name, since a plus or minus alone wouldn't tell which
   * product it changes.
   */
  label: string;
  onPress: () => void;
  /**
   * Used for minus at count 0; plus has no upper limit.
   */
  disabled?: boolean;
}

const Step = ({ icon, label, onPress, disabled }: StepProps) => (
  <Pressable
    role="button"
    aria-label={label}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.step, disabled && styles.idle, pressed && styles.pressed]}
  >
    <Icon name={icon} color="white" />
  </Pressable>
);

/**
 * The count's minWidth keeps the plus button from shifting when 9 becomes 10. A step's radius is
 * half its side, which makes it a circle.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 14,
    marginHorizontal: GAP,
    marginVertical: 5,
    padding: 10,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: theme.line,
    backgroundColor: theme.card,
  },
  picture: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: theme.page,
  },
  texts: { flex: 1, justifyContent: 'center', gap: 4 },
  name: { color: theme.text, fontSize: 16, fontWeight: '600' },
  price: { color: theme.faint, fontSize: 14 },
  counter: { flexDirection: 'row', alignItems: 'center', marginTop: 4 },
  count: { minWidth: 46, color: theme.text, fontSize: 18, fontWeight: '600', textAlign: 'center' },
  step: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: theme.main,
  },
  idle: { opacity: 0.35 },
  pressed: { opacity: 0.7 },
});
