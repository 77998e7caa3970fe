/*
 * Shows a document as a web page and saves it as a PDF from the title bar. Both use the same HTML
 * string, so the file holds what the reader sees.
 */
import { useEffect } from 'react';
import type { Markup } from '@/core/html';
import { keepDocument } from '@/core/keepDocument';
import { useBusy } from '@/core/saving';
import { forgetPrinted, savePdf } from '@/platform/printing';
import { WebPage } from '@/platform/WebPage';
import { paper } from '@/ui/paper/paper';
import { loader } from '@/ui/status';
import { useTitleBar } from '@/ui/TitleBar';
import { theme } from '@/ui/theme';

interface Props {
  title: string;
  /** The name of its file. */
  name: string;
  body: Markup;
}

/** A document to read, and to keep as a PDF file. */
export function DocumentPage({ title, name, body }: Props) {
  const [busy, run] = useBusy();
  // The function is handed back as the effect's cleanup: it runs when the page closes, not when it
  // opens.
  useEffect(() => forgetPrinted, []);
  const html = paper(title, body);
  const save = () => run(() => keepDocument(() => savePdf(html, name)));
  useTitleBar({ right: [{ label: 'Save document', icon: theme.saveIcon, onPress: save }] });
  return (
    <>
      <WebPage title={title} html={html} />
      {loader(busy)}
    </>
  );
}
