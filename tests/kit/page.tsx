/*
 * Puts shared pieces on one page with made-up data, for the tests to operate. The address decides
 * what is drawn: the tabs, or the cards or answers by themselves. Most parts write what was last
 * chosen or pressed into a plain text, and that text is what a test reads.
 */
import { NavigationContainer } from '@react-navigation/native';
import { registerRootComponent } from 'expo';
import { useState } from 'react';
import { FlatList, ScrollView, Text, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { ApprovalCard } from '@/attendance/leave/ApprovalCard';
import { useChoices } from '@/core/useChoices';
import { startPage } from '@/platform/page';
import { FactCard } from '@/ui/Facts';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { Html } from '@/ui/Html';
import { SwipeRow } from '@/ui/SwipeRow';
import { Tabs } from '@/ui/Tabs';
import { Answers } from './Answers';
import { LETTER } from './letter';
import { Salaries } from './Salaries';
import { Tasks } from './Tasks';

/** Shared pieces that no screen uses yet, as a screen would use them. */
const names = Array.from({ length: 60 }, (_, at) => ({ id: at + 1, first_name: `Pupil ${at + 1}`, last_name: 'Berg' }));

/**
 * The chosen ids are drawn as JSON, in the order held by the filter, for example "[3,1]". While
 * there is no choice nothing is drawn, as undefined has no JSON.
 */
function Meeting() {
  const choices = useChoices(
    {
      // There is one section, and all 60 pupils are offered whatever is chosen before. With
      // "several" the filter holds a list of ids.
      section: async () => ({ rows: [{ id: 7, section_name: 'A' }] }),
      student: { from: async () => ({ rows: names }), several: true },
    },
    {},
  );
  return (
    <View style={{ padding: 17 }}>
      <CascadePickers choices={choices} MandatorySign />
      <Text>{JSON.stringify(choices.filter.student_id)}</Text>
    </View>
  );
}

/**
 * Each row offers two actions, except that of Pupil 2, whose empty list makes it the locked row.
 * The last decision stands above the rows, for example "Yes 1".
 */
function Leave() {
  const [said, say] = useState('');
  return (
    <FlatList
      data={names}
      ListHeaderComponent={<Text>{said}</Text>}
      renderItem={({ item }) => (
        <SwipeRow
          actions={
            item.id === 2
              ? []
              : [
                  { text: 'Approve', icon: 'check', colour: 'rgb(0,166,98)', onPress: () => say(`Yes ${item.id}`) },
                  { text: 'Reject', icon: 'x', colour: 'rgb(242,65,60)', onPress: () => say(`No ${item.id}`) },
                ]
          }
        >
          <FactCard
            lines={[
              ['ATTENDANCE_STUDENTNAME_TEXT', item.first_name],
              ['SEMESTER', undefined],
            ]}
          />
        </SwipeRow>
      )}
    />
  );
}

/** Cards that are pulled off. They stand alone: tabs would take the same pull for theirs. */
function Cards() {
  // Shows the id that the card hands back, not the one of the loop, so a card that reports a wrong
  // id is noticed.
  const [said, say] = useState('');
  return (
    <View style={{ flex: 1 }}>
      <Text>{said}</Text>
      {names.slice(0, 8).map(({ id, first_name }) => (
        <ApprovalCard
          key={id}
          itemid={id}
          lines={[
            ['Name', first_name],
            ['Class', '7'],
          ]}
          onPressApprove={(itemid) => say(`Approved ${itemid}`)}
        />
      ))}
    </View>
  );
}

/**
 * "Leave" comes first, and its test relies on finding it open without pressing a tab.
 */
const Kit = () => (
  <NavigationContainer>
    <Tabs
      tabs={[
        { title: 'Leave', render: () => <Leave /> },
        { title: 'Meeting', render: () => <Meeting /> },
        {
          title: 'Letter',
          render: () => (
            <ScrollView contentContainerStyle={{ padding: 17 }}>
              <Html html={LETTER} />
            </ScrollView>
          ),
        },
        { title: 'Tasks', render: () => <Tasks /> },
        { title: 'Pay', render: () => <Salaries /> },
      ]}
    />
  </NavigationContainer>
);

/**
 * The whole query has to match: "?cards" gives the cards, while "?cards=1", or no query, gives the
 * tabs.
 */
const Shown = { '?cards': Cards, '?answers': Answers }[window.location.search] ?? Kit;

// Called before the root component is registered, so that it comes ahead of the first drawing.
startPage();
registerRootComponent(() => (
  <SafeAreaProvider>
    <Shown />
  </SafeAreaProvider>
));
