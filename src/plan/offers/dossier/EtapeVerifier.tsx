import { Encart } from '../../../design/blocs/Encart';
import { NoteDoc } from '../../../design/blocs/NoteDoc';
import type { Blocage } from '../../../engine/interview/programme';

export function EtapeVerifier({ blocages }: { readonly blocages: readonly Blocage[] }) {
  if (blocages.length === 0) return <NoteDoc>Rien ne te bloque.</NoteDoc>;
  return blocages.map(({ id, message }) => <Encart key={id} texte={message} />);
}
