import { MessageView } from '@/ui/status';

/** Stands in for a scene that this version of the client doesn't have yet. */
export default function NotBuiltScreen({ title }: { title?: string }) {
  return <MessageView Message={`${title ? `${title}: this` : 'This'} part of the app is not ready yet.`} />;
}
