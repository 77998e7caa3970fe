import { adminChoices, principalChoices } from '@/core/choices';
import type { Id, RoleCode } from '@/core/login';
import { askPage, countsBody, useViewCounts } from '@/core/pages';
import { scenes } from '@/core/scenes';
import { t } from '@/i18n';
import { dateBubble } from '@/ui/cardRows';
import { StaffList } from '@/ui/StaffList';
import { instituteBody } from '../items/instituteBody';
import { type AcademicItemRecord, itemDetails, listedFiles, semesterOf } from '../items/items';
import { CLASSWORK, HOMEWORK, type StaffListProps, type Work } from './works';

interface Props extends StaffListProps {
  InstituteID?: Id;
  userid?: Id;
  role: RoleCode;
}

/** The items of all teachers, as a principal reads them, or an administrator, who starts from a teacher. */
function InstituteWorkList({ work, ...props }: Props & { work: Work }) {
  const { title, EmployeeId, InstituteID, academic_year_id, userid, Departments, role } = props;
  const principal = role === 'SCH_PRINCIPAL';
  const viewedBy = useViewCounts(
    `${work.path}/notificationCount`,
    countsBody(principal ? 'Principal' : 'Admin', {
      institute_id: InstituteID,
      academic_year: academic_year_id,
      users_id: userid,
      department_id: principal ? Departments : undefined,
    }),
  );
  return (
    <StaffList<AcademicItemRecord>
      choices={principal ? principalChoices : adminChoices}
      place={{ employee_id: EmployeeId, institute_id: InstituteID, academic_year_id }}
      delay={1000}
      viewedBy={viewedBy}
      page={(pages, by) => askPage({ path: work.path, json: instituteBody(props, pages, by) })}
      card={(row) => ({ ...dateBubble(row.created_at), ...work.card(row) })}
      onOpen={(row) =>
        scenes.open('academyDetails', {
          ...itemDetails(row),
          header: work.dated ? t(work.header) : title,
          Semester: semesterOf(row),
          Date: work.dated ? row.submission_date : undefined,
          Attachments: listedFiles(row),
        })
      }
    />
  );
}

const HomeworkList = (props: Props) => <InstituteWorkList work={HOMEWORK} {...props} />;
const ClassworkList = (props: Props) => <InstituteWorkList work={CLASSWORK} {...props} />;

export {
  ClassworkList as ClassworkAdminListScreen,
  ClassworkList as ClassworkPrincipalListScreen,
  HomeworkList as HomeworkAdminListScreen,
  HomeworkList as HomeworkPrincipalListScreen,
};
