/*
 * Shows the canteen's products by page, search text or category, and leads on to the order once a
 * register is chosen. The products and their counts live in the store: the steps from products.ts
 * fill it, and the cards and the cart's badge read from it. Categories, the typed text and the
 * next page are local state. The next page is noted only after an answer that neither failed nor
 * was overtaken, so the row for more products fits the list above it. Renewing or leaving the
 * scene empties the list.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import type { ChoiceLists } from '@/core/choices';
import type { TileScenes } from '@/core/launchParams';
import type { Id } from '@/core/login';
import { tells } from '@/core/pickList';
import { recordsIn } from '@/core/records';
import { getRequest } from '@/core/requests';
import { scenes, useScene } from '@/core/scenes';
import type { State, store } from '@/core/store';
import { useChoices } from '@/core/useChoices';
import { useModulePermissions } from '@/core/usePermissions';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { ChipButton } from '@/ui/ChipButton';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { Icon } from '@/ui/Icon';
import { MainButton } from '@/ui/MainButton';
import { ShowMoreRow } from '@/ui/ShowMoreRow';
import { loader, MessageView } from '@/ui/status';
import { Gate } from '@/ui/Tabs';
import { theme } from '@/ui/theme';
import { ProductList } from './ProductList';
import { fetchProducts, getProductByType, productsIn, UpdatingProduct, unitsOf } from './products';

/**
 * Makes the field that the register choice fills known to Place. It is optional because goOn has
 * to cope with no register being chosen.
 */
declare module '@/core/pickList' {
  interface Place {
    register_id?: Id;
  }
}

const registers: ChoiceLists<'register'> = {
  register: {
    from: {
      path: 'api/registers/getregisterWithinInstitute/',
      of: 'institute_id',
      tell: tells.error,
    },
    prompt: 'REGISTER',
    field: 'register_id',
    label: ({ register_name }) => register_name,
  },
};

interface Category {
  /**
   * Missing only on the "All" chip, which is made up on the screen; filter takes a missing id as a
   * wish for everything.
   */
  id?: Id;
  product_category_name: string;
}

/**
 * Serves as the chip's text, as its key in place of an id, and as the name that filter compares
 * with.
 */
const ALL = 'All';

/** The canteen's till: what is sold, and how much of it the customer takes. */
export function CanteenMenuScreen({ renewed }: TileScenes['foodOrder'] & { renewed?: number }) {
  // Till is a component of its own so that its hooks, and the requests they send, start only when
  // Gate renders it.
  const { of } = useModulePermissions('SELL_ORDER');
  return <Gate permission={of('SELL_ORDER_Create')} render={() => <Till renewed={renewed} />} />;
}

function Till({ renewed }: { renewed?: number }) {
  const whose = useWhose();
  const { institute_id, academic_year_id, user_id } = whose;
  const { key, isOpen } = useScene();
  const dispatch = useDispatch<typeof store.dispatch>();
  const products = useSelector(productsIn);
  const fetching = useSelector(({ Product_reducer }: State) => Product_reducer.isFetching);
  const register = useChoices(registers, whose);
  const [categories, setCategories] = useState<Category[]>([]);
  // Undefined until a chip is pressed, which isn't the same as "All": at first every chip is
  // bordered and rounded alike. After a press on "Snacks" that one alone is rounded and loses its
  // border.
  const [chosen, setChosen] = useState<string>();
  const [search, setSearch] = useState('');
  // What the next page continues: the text may have been changed since.
  const [next, setNext] = useState<{ page: number; search: string }>();
  // Keeps the "no data" message away while an answer is awaited and after a failure, when an empty
  // list doesn't mean that nothing was found.
  const [answered, setAnswered] = useState(false);

  /** Gives how many pages there are, unless the products didn't come or others were asked for since. */
  const ask = async (products: ReturnType<typeof fetchProducts>) => {
    setAnswered(false);
    const pages = await dispatch(products);
    if (pages !== undefined) setAnswered(true);
    return pages;
  };
  // Page 1 replaces the list and later pages join it, as fetchProducts decides by the page number.
  // The text is a parameter, not read from the state, so that page 2 continues the search of page
  // 1 even if the field has been edited meanwhile.
  const load = async (page: number, text: string) => {
    if (page === 1) setNext(undefined);
    const query = { institute_id, academic_year: academic_year_id, users_id: user_id };
    const pages = await ask(fetchProducts({ pagination: { page, pageSize: 10 }, query, search: text }));
    // With 3 pages, page 1 leaves { page: 2 } and page 3 leaves undefined, which removes the row
    // for more. Without a valid answer nothing is set: a failed page 2 can be asked for again, and
    // an overtaken request can't bring back a page that filter has cleared.
    if (pages !== undefined) setNext(page < pages ? { page: page + 1, search: text } : undefined);
  };
  // As an effect event it sees the current search text and register without being a dependency, so
  // typing doesn't start the effect again.
  const open = useEffectEvent(() => {
    void getRequest(`api/product_category/getproductcategoryWithinInstitute/${institute_id}`, isOpen).then(
      ({ success, data }) => {
        if (!success) return;
        setCategories(recordsIn(data));
        setChosen(undefined);
      },
    );
    // On a first opening without renewed there is nothing to renew; a later order comes with a
    // value and does so before the products are loaded.
    if (renewed !== undefined) register.renew('register', true);
    void load(1, search);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the cart asks for a new order by renewing the scene
  useEffect(() => {
    open();
    return () => {
      // Runs before each renewed opening as well as on leaving. Besides emptying the list it
      // raises the counter in products.ts, so an answer still on its way can't fill the list
      // afterwards.
      dispatch(UpdatingProduct([]));
    };
  }, [renewed, dispatch]);

  // Empties the list before asking, so that products of the former category don't stand under the
  // newly marked chip; their counts go with them. Only the way through load sets a next page: a
  // category's page count is ignored and its list gets no row for more.
  const filter = ({ id, product_category_name }: Category) => {
    setChosen(product_category_name);
    setNext(undefined);
    dispatch(UpdatingProduct([]));
    if (id === undefined || product_category_name === ALL) void load(1, search);
    else void ask(getProductByType(academic_year_id, institute_id, id));
  };
  const { register_id } = register.filter;
  // The order needs a register, so without one the press only warns. The scene's own key goes
  // along as menu, which tells the next scene which menu it came from.
  const goOn = () =>
    register_id !== undefined
      ? scenes.open('confirmOrder', { register_id, menu: key })
      : showAlert({ title: 'Warning', text: 'Select Register' });

  return (
    <View style={styles.page}>
      <View style={styles.register}>
        <CascadePickers choices={register} MandatorySign />
      </View>
      <View style={styles.band}>
        <Text style={styles.title} role="heading">
          Menu Items
        </Text>
        <CartButton count={unitsOf(products)} onPress={goOn} />
      </View>
      <ProductList
        products={products}
        priceOf={({ price }) => price}
        contentContainerStyle={{ paddingBottom: 12 }}
        ListHeaderComponent={
          <View style={styles.head}>
            <View style={styles.search}>
              <View style={styles.text}>
                <FormTextInput placeHolder="Search Items" value={search} onChangeText={setSearch} />
              </View>
              <MainButton text="Search" onPress={() => load(1, search)} />
            </View>
            <View style={styles.chips} role="radiogroup" aria-label="Filter By">
              <Text style={styles.label}>{'Filter By : '}</Text>
              {[{ product_category_name: ALL }, ...categories].map((one: Category) => (
                <ChipButton
                  key={one.id ?? ALL}
                  ButtonName={one.product_category_name}
                  isBordered={one.product_category_name !== chosen}
                  isRounded={chosen === undefined || one.product_category_name === chosen}
                  onPress={() => filter(one)}
                />
              ))}
            </View>
          </View>
        }
        ListEmptyComponent={answered ? <MessageView Message={t('NO_DATA')} /> : undefined}
        ListFooterComponent={
          next && (
            <ShowMoreRow
              DataSet={products}
              LoadingVal={fetching}
              onPressShowMore={() => load(next.page, next.search)}
            />
          )
        }
      />
      {loader(fetching)}
    </View>
  );
}

/**
 * The badge tests count > 0 rather than count alone, because a bare 0 would be rendered as text
 * outside a Text, which React Native doesn't allow. The label names the number too, as the icon
 * says nothing to a screen reader.
 */
const CartButton = ({ count, onPress }: { count: number; onPress: () => void }) => (
  <Pressable
    role="button"
    aria-label={count ? `Cart, ${count}` : 'Cart'}
    onPress={onPress}
    style={({ pressed }) => [styles.cart, pressed && styles.pressed]}
  >
    <Icon name="shopping-cart" size={26} color="white" />
    {count > 0 && (
      <View style={styles.badge}>
        <Text style={styles.count}>{count}</Text>
      </View>
    )}
  </Pressable>
);

/**
 * The badge sits on the icon's corner: in a button 72 wide the 26 wide icon spans 23 to 49, and
 * the badge starts at 42. A change to either size has to move left as well.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  register: { paddingHorizontal: 17.5 },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: 14,
    backgroundColor: theme.main,
  },
  title: { color: 'white', fontSize: 16, fontWeight: '700' },
  cart: { minWidth: 72, height: 52, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.7 },
  badge: {
    position: 'absolute',
    top: 4,
    left: 42,
    minWidth: 20,
    height: 20,
    paddingHorizontal: 5,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: theme.accent,
  },
  count: { color: theme.main, fontSize: 12, fontWeight: '700' },
  head: { paddingHorizontal: 12, paddingVertical: 4 },
  search: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  text: { flex: 1 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8, marginVertical: 6 },
  label: { color: theme.text, fontSize: 14, fontWeight: '600' },
});
