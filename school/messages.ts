/*
 * Keeps the school's mail as one list in world.items.letters and answers the requests that send
 * and read it. The list is filled with welcome letters the first time it is asked for, so all
 * access has to go through letters. Sending finds the recipients with byId or group and hands them
 * to deliver, which puts new letters in front. The inbox and the sent mail are two views of that
 * same list, both built by box.
 */
import { keepFile } from './posts';
import { type Ask, ok, page, type Routes, refuse } from './reply';
import { byId, type User, type World } from './world';

interface Letter {
  from_id: number;
  to_id: number;
  institute_id: number;
  subject: string;
  message: string;
  date: string;
  /**
   * Several file names share this one string, and the folder stands only before the first:
   * assets/uploads/mailbox_attachment/a.png,b.pdf.
   */
  attachement_file: string | null;
}

/** What a newcomer finds: a word from the head of the school to everybody who writes. */
const letters = (world: World): Letter[] =>
  (world.items.letters ??= world.users
    .filter(({ username }) => /^(teacher|student|parent|admin)(\.|$)/.test(username))
    .map(({ id, institute_id }) => ({
      from_id: world.users.find((one) => one.institute_id === institute_id && one.role === 'SCH_PRINCIPAL')!.id,
      to_id: id,
      institute_id,
      subject: 'Welcome back',
      message: 'The term begins on Monday at eight. The new timetable hangs in the hall.',
      date: new Date(Date.now() - 86_400_000).toISOString(),
      attachement_file: 'assets/uploads/mailbox_attachment/Timetable.png,Rules.pdf',
    })));

/** Whom a group's message reaches, by its user type and, where people were ticked, their ids. */
export function group({ fields, world }: Ask): User[] {
  const ticked = fields.employee_id ?? fields.student_id ?? fields.to_id;
  // Ticked ids arrive as a JSON array in text, such as [4,9], and win over the user type.
  if (ticked) return JSON.parse(ticked).map((id: unknown) => byId(world.users, id));
  const inside = world.users.filter(({ institute_id }) => String(institute_id) === fields.institute_id);
  const kinds: Record<string, (role: string) => boolean> = {
    student: (role) => role === 'SCH_STUDENT',
    employee: (role) => !/STUDENT|PARENT/.test(role),
    teaching_staff: (role) => /TEACHER|PRINCIPAL|ADMIN/.test(role),
    nonteaching_staff: (role) => role === 'SECURITY_OFFICER',
  };
  // A user type that kinds does not list matches nobody, and deliver then refuses the empty group.
  return inside.filter(({ role }) => kinds[fields.user_type]?.(role));
}

export function deliver(ask: Ask, to: (User | undefined)[]) {
  const { fields, files, world } = ask;
  const people = to.filter((one) => one !== undefined);
  // This check stands before keepFile, so a refused message stores no files.
  if (!people.length) return refuse('Nobody would get this message');
  const names = files.map((file) => keepFile(ask, fields.uploadpath, file));
  const letter = {
    from_id: Number(fields.from_id),
    institute_id: Number(fields.institute_id),
    subject: fields.subject,
    message: fields.message,
    date: new Date().toISOString(),
    attachement_file: names.length ? `assets/uploads/mailbox_attachment/${names.join(',')}` : '',
  };
  // Each recipient gets a separate letter, so three people mean three rows. Putting them in front
  // keeps the newest mail first.
  letters(world).unshift(...people.map(({ id }) => ({ ...letter, to_id: id })));
  return ok();
}

/**
 * The request names the own side and the reply shows the person on the other side. For the inbox,
 * to_id '12' picks letters to user 12 and shows their sender.
 */
export const box =
  (own: 'to_id' | 'from_id', other: 'to_id' | 'from_id', name: string) =>
  ({ fields, world, origin }: Ask) =>
    page(
      letters(world)
        .filter((letter) => String(letter[own]) === fields[own])
        .map((letter) => {
          // The person on the other side has to exist among the users, since taking names from
          // undefined throws.
          const { firstname, lastname } = byId(world.users, letter[other])!;
          const profile_image = `${origin}resize/150x150/userprofile_images/${firstname}.png`;
          return { userData: { firstname, lastname, profile_image }, [name]: letter, date: letter.date };
        }),
      fields,
    );

/** The school's own mail. */
export const messages: Routes = {
  'api/mailbox/sendMessage': (ask) => deliver(ask, [byId(ask.world.users, ask.fields.to_id)]),
  'api/mailbox/sendGroupMessage': (ask) => deliver(ask, group(ask)),
  'api/mailbox/getInboxMail_mobile': box('to_id', 'from_id', 'mailbox'),
  'api/mailbox/getSentMail_mobile': box('from_id', 'to_id', 'sentMail'),
};
