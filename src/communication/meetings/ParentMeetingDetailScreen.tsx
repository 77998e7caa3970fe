/*
 * Shows a single meeting as a card of labelled facts, made wholly from the parameters with which
 * the screen was opened; it asks the server for nothing. Both meeting lists build these parameters
 * from sharedParams and add the class, section and student names, which each finds in its own way.
 */
import { ScrollView } from 'react-native';
import { FactCard } from '@/ui/Facts';
import { useTitleBar } from '@/ui/TitleBar';
import { firstOf, meetingDay, type ParentMeetingRecord } from './meetings';

/** All that there is to know of a meeting, as its list knew it. */
export interface MeetingParams {
  /** The title of the list. */
  header: string;
  Title?: string;
  MeetingDate: string;
  Description?: string;
  stream?: string;
  class?: string;
  section?: string;
  /**
   * Only the student list sets it, with '-' when none is known. The teacher list leaves it out,
   * and the card then has no line for it.
   */
  semester?: string;
  studentName: string;
}

/** What both lists hand on alike. */
export const sharedParams = (header: string, meeting: ParentMeetingRecord) => {
  const { title, description, StreamRef } = firstOf(meeting);
  return {
    header,
    Title: title,
    MeetingDate: meetingDay(meeting),
    Description: description,
    stream: StreamRef?.department_name,
  };
};

export function ParentMeetingDetailScreen(meeting: MeetingParams) {
  useTitleBar({ title: meeting.header });
  return (
    <ScrollView>
      <FactCard
        lines={[
          ['FILTER_STREAM_TEXT', meeting.stream],
          ['FILTER_CLASS_TEXT', meeting.class],
          ...(meeting.semester ? [['SEMESTER', meeting.semester] as ['SEMESTER', string]] : []),
          ['FILTER_SECTION_TEXT', meeting.section],
          ['Title_MEETING', meeting.Title],
          ['DATE_MEETING', meeting.MeetingDate],
          ['ATTENDANCE_STUDENTNAME_TEXT', meeting.studentName],
          ['MEETING_DISCRIPITON', meeting.Description],
        ]}
      />
    </ScrollView>
  );
}
