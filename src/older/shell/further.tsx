/*
 * Lists links to the scenes of a role that have no other way in. The role comes from the stored
 * login, the lines from a table, and a press opens the line's scene with values picked from the
 * user.
 */
import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { MenuRow } from '@/ui/MenuRow';
import { launchParamsOf, type TileLaunchParams } from '../dashboard/launchParams';
import { bagOf } from '../dashboard/tiles';
import { type OlderRole, readLogin } from '../login';
import { type OlderSceneParams, scenes } from '../scenes';
import { t } from '../texts';

interface Line {
  /** What the line says, and the title of its scene. */
  title: Parameters<typeof bagOf>[0]['title'];
  /**
   * The press casts this to 'library', so the compiler doesn't check another scene's bag against
   * it.
   */
  opens: keyof OlderSceneParams;
  bag: readonly (keyof TileLaunchParams)[];
}

const LINES: Partial<Record<OlderRole, Line[]>> = {
  SCH_PRINCIPAL: [{ title: 'ISSUED_BOOKS', opens: 'library', bag: ['title', 'Employee_ID'] }],
};

/** The screens of a role that neither a tile nor another screen opens. */
export const furtherOf = (role: OlderRole | undefined) => (role && LINES[role]) ?? [];

/**
 * Until the login is read, or if there is none, the list stays empty.
 */
export function FurtherScreensScreenV1() {
  const [user, setUser] = useState<TileLaunchParams>();
  useEffect(() => void readLogin().then((login) => login && setUser(launchParamsOf(login))), []);
  return (
    <ScrollView>
      {user &&
        furtherOf(user.role).map((line) => (
          <MenuRow
            key={line.title}
            text={t(line.title)}
            onPress={() => scenes.open(line.opens as 'library', bagOf(line, user))}
          />
        ))}
    </ScrollView>
  );
}
