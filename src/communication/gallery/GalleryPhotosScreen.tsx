/*
 * Shows an album as a grid of square pictures that loads page by page. The server answers in
 * uploads, each with any number of pictures, and Photographs turns every page of them into lines
 * of up to three addresses, which are the rows of the list. Photo draws a single cell, shows how
 * far it has loaded and opens the picture when pressed. GalleryPhotosScreen merely fixes the path,
 * so Photographs can serve another one.
 */
import { useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { fileName } from '@/core/files';
import type { Id } from '@/core/login';
import { askPage } from '@/core/pages';
import { recordsIn } from '@/core/records';
import { scenes, useScene } from '@/core/scenes';
import type { Request } from '@/core/server';
import { type Page, usePagedList } from '@/core/usePagedList';
import { PagedRows } from '@/ui/PagedRows';
import { theme } from '@/ui/theme';

export interface AlbumParams {
  title: string;
  categoryID: Id;
  instituteID: Id;
}

/** Photographs that came together, by their addresses. */
interface GalleryUploadRecord {
  multi_img?: string[] | null;
}

/**
 * Used both to cut the lines and to set the width of a cell, so the two can't drift apart.
 */
const COLUMNS = 3;

/** The lines of an upload's grid: a list that knows each of them draws only those on the screen. */
function linesOf({ multi_img }: GalleryUploadRecord): string[][] {
  // Seven photographs make ceil(7 / 3) = 3 lines, of 3, 3 and 1. An upload always starts a line of
  // its own, and one without photographs gives no line.
  const photos = recordsIn(multi_img);
  return Array.from({ length: Math.ceil(photos.length / COLUMNS) }, (_, line) =>
    photos.slice(line * COLUMNS, (line + 1) * COLUMNS),
  );
}

/** The photographs of an album. */
export const GalleryPhotosScreen = (album: AlbumParams) => (
  <Photographs {...album} path="api/gallery/ViewGallryByAll" />
);

export function Photographs({
  categoryID,
  instituteID,
  path,
  ...manner
}: AlbumParams & Pick<Request, 'path' | 'accepts' | 'quiet'>) {
  // Handed on as onRefusal, so a refused album leads back to where the user came from.
  const { back } = useScene();
  const list = usePagedList(async (pages): Promise<Page<string[]>> => {
    // pageSize counts uploads, not lines: ten uploads of four photographs each become twenty rows.
    const form = { institute_id: instituteID, category_id: categoryID, pages, pageSize: 10 };
    const page = await askPage<GalleryUploadRecord>({ path, form, ...manner }, { onRefusal: back });
    // Only the rows are exchanged; whatever else the page says is passed on. A page without rows
    // goes through untouched.
    return page.rows ? { ...page, rows: recordsIn(page.rows).flatMap(linesOf) } : page;
  }, undefined);
  return (
    <PagedRows
      list={list}
      renderItem={(line) => (
        <View style={styles.line}>
          {line.map((address, at) => (
            <Photo key={`${at} ${address}`} address={address} />
          ))}
        </View>
      )}
    />
  );
}

function Photo({ address }: { address: string }) {
  // The share that has loaded, from 0 to 1; the bar is there while it is below 1. Progress stops
  // at 0.99, so only onLoadEnd, which follows a failure as well as a success, removes the bar.
  // With 0 of 0 bytes the division gives NaN, which becomes 0.
  const [loaded, setLoaded] = useState(0);
  return (
    <Pressable
      role="button"
      aria-label={fileName(address)}
      onPress={() => scenes.open('imageview', { image: address })}
      style={({ pressed }) => [styles.cell, pressed && styles.pressed]}
    >
      <Image
        source={{ uri: address }}
        style={styles.photo}
        onProgress={({ nativeEvent }) => setLoaded(Math.min(nativeEvent.loaded / nativeEvent.total || 0, 0.99))}
        onLoadEnd={() => setLoaded(1)}
      />
      {loaded < 1 && (
        <View style={styles.bar}>
          <View style={[styles.done, { width: `${loaded * 100}%` }]} />
        </View>
      )}
    </Pressable>
  );
}

/**
 * A cell takes a third of the width whatever its line holds, so a short last line leaves its right
 * side empty and doesn't stretch its pictures.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row' },
  cell: { width: `${100 / COLUMNS}%`, aspectRatio: 1, padding: 3, justifyContent: 'center' },
  pressed: { opacity: 0.7 },
  photo: { width: '100%', height: '100%', borderRadius: 10, backgroundColor: theme.line },
  bar: { position: 'absolute', left: '20%', right: '20%', height: 4, borderRadius: 2, backgroundColor: 'white' },
  done: { height: 4, borderRadius: 2, backgroundColor: theme.main },
});
