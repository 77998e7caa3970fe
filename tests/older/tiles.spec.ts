/*
 * Signs in as each kind of user, presses the dashboard's tiles one after another and compares the
 * scene that opens, and the params it gets, with a table. A row's place in the table is the tile's
 * place on the screen, so a tile that is added, removed or moved needs the same change there. The
 * words after the scene stand for a set of fields or, where no set has that name, for a single
 * field.
 */
import type { Page } from '@playwright/test';
import { expect, test } from '../client';

/** Fields that travel together. */
const SETS: Record<string, string> = {
  A: 'title Employee_ID userid Institute_ID firstname academic_year_id',
  B: 'title Employee_ID academic_year_id Institute_ID classID sectionID',
  C: 'title Employee_ID Institute_ID academic_year_id',
  D: 'title userid instituteID academic_year_id',
  E: 'title Role Institute_ID academic_year_id userid Employee_ID',
  library: 'title Employee_ID Institute_ID classID sectionID Role academic_year_id',
  person:
    'firstname lastname mobileno role admissionnumber address email institutename Employee_ID Institute_ID profileimage',
};

/** Each tile in its place: the scene that it opens, and what it hands on. "-" does nothing, "www" leaves the client. */
const TILES = {
  teacher: `
    profile person classsec
    attendence A
    assignment A
    homework A
    classworks A
    studymaterial A
    syllabus A
    lesson A
    circuler A role
    task A
    calendar
    timetables B profileimage
    payslip B role address schoolimage
    libstd library studentId
    imggallery D
    messaging title role Institute_ID userid Employee_ID academic_year_id
    newsteacher B
    events C
    leavetype C userID leaveteacher streamid
    studentRemark C userID leaveteacher streamid
    pmt C userID leaveteacher
    www
    -
    www`,
  student: `
    profile person userid
    attendencestd A studentID
    stdhomework B
    assignstd B
    stdclassview B
    studymaterialstd B
    stdevents C
    circulerstd B
    lessonstd B
    calendar title Institute_ID studentID academic_year_id
    libstd library studentID
    certificates C StudentID classID sectionID schoolimage
    imgstudent D
    messaging title role Institute_ID academic_year_id userid Employee_ID classID sectionID
    stdsyllabus B
    newsstudent B
    timetables B profileimage
    taskstd B std_id
    -
    fees A classID std_id
    exam A std_id
    result A
    leave B userID streamid leavestd`,
  principal: `
    profile person classsec Language academic_year_id
    admInstittues A role
    academic title userid Institute_ID firstname role academic_year_id
    circuler A role
    atendancedash A role
    messaging title role Institute_ID academic_year_id userid Employee_ID
    payroll title Institute_ID userid Employee_ID academic_year_id
    feeGraphs E
    -
    priemployees E
    students E
    prileave E
    events C
    imggallery D
    task A role
    libstd library studentId
    newsteacher B
    payslip title role Employee_ID Institute_ID academic_year_id
    tracking E
    -
    www`,
};

/**
 * Only buttons with both a picture and some text count; any other button let in here would shift
 * the positions.
 */
const tiles = (page: Page) => page.getByRole('button').filter({ has: page.locator('img'), hasText: /./ });

for (const [username, table] of Object.entries(TILES))
  test(`each tile of a ${username} opens its scene, with what that reads`, async ({ client, page, school }) => {
    const user = school.world.users.find((one) => one.username === username)!;
    // A user without a student finds no child, and the fields taken from it must then be null if
    // they are handed on.
    const child = school.world.students.find(({ id }) => id === user.student_id);
    const values = [
      [user.id, 'userid userID admissionnumber'],
      [user.employee_id ?? null, 'Employee_ID'],
      [user.institute_id, 'Institute_ID instituteID'],
      [child?.id ?? null, 'studentID studentId StudentID std_id'],
      [child?.class_id ?? null, 'classID'],
      [user.role, 'role Role'],
      [user.firstname, 'firstname classsec'],
      ['555-0199', 'mobileno'],
      [0, 'leaveteacher'],
      [1, 'leavestd'],
    ] as const;
    const rows = table
      .trim()
      .split('\n')
      .map((row) => row.trim().split(' '));
    await client.signIn(username);
    // Rows with "www" or "-" count too, which keeps the later positions in step.
    await expect(tiles(page)).toHaveCount(rows.length);
    for (const [at, [scene, ...bag]] of rows.entries()) {
      if (scene === 'www') continue;
      await tiles(page).nth(at).click();
      const { name, params = {} } = await client.scene();
      if (scene === '-') {
        // The press left the dashboard open, so there is nothing to go back from.
        expect(name, `tile ${at}`).toBe('Dash');
        continue;
      }
      // The row "libstd library studentId" gives eight fields: seven from the set and studentId
      // itself.
      const fields = bag.flatMap((word) => SETS[word]?.split(' ') ?? word);
      // Names must match exactly, in any order; a bare "calendar" expects no params at all.
      expect([name, Object.keys(params).sort()], `tile ${at}`).toEqual([scene, fields.sort()]);
      // A field without an entry in values, such as title, is checked by its name only.
      for (const [value, names] of values)
        for (const field of names.split(' '))
          if (field in params) expect(params[field], `${name} ${field}`).toBe(value);
      // The next position is counted on the dashboard again.
      await client.press('Back');
    }
  });
