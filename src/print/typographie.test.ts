/*
 * Checks that a text is escaped and spaced for print, and that one long text is cut into
 * paragraphs.
 */
import { echapper, paragraphes } from './typographie';

/** No-break spaces are written "_". */
test.each([
  ['<b>1 500 FC</b> ?', '&lt;b&gt;1_500_FC&lt;/b&gt;_?'],
  ['<b> l\'ami & "Jo" l’été', '&lt;b&gt; l&#39;ami &amp; &quot;Jo&quot; l’été'],
  ['&lt;', '&amp;lt;'],
])('%s', (texte, attendu) => {
  // A no-break space looks like a plain one in a failure message, so it is swapped for a visible
  // sign before comparing.
  expect(echapper(texte).replaceAll('\u00A0', '_')).toBe(attendu);
});

test('a text becomes its paragraphs, with what is still to tell in grey', () => {
  // The piece before the first blank line holds a lone space and is dropped; a single line break,
  // in either style, becomes a `<br>`.
  expect(
    paragraphes(' \n\n Nom : à raconter.\r\nLoyer : à raconter.\r\n\r\n\n<i>Fin</i> '),
  ).toEqual([
    '<p>Nom\u00A0: <span class="manque">à raconter</span>.<br>Loyer\u00A0: <span class="manque">à raconter</span>.</p>',
    '<p>&lt;i&gt;Fin&lt;/i&gt;</p>',
  ]);
  expect(paragraphes(' \n ')).toEqual([]);
});
