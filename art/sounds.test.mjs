import assert from 'node:assert/strict';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import test from 'node:test';
import { Cache } from './files.mjs';
import { makeSounds } from './sounds.mjs';

// The bytes that become of a tune with these voices, or none.
async function tuneOf(t, voices) {
    const folder = mkdtempSync(join(tmpdir(), 'tune-'));
    t.after(() => rmSync(folder, { recursive: true }));
    const file = join(folder, 'tune.abc');
    writeFileSync(file, `X:1\nT:A test\nM:4/4\nL:1/8\nQ:1/4=120\n%%loop 4\nK:C\n${voices}\n`);
    let tune;
    await makeSounds([file], { write: (_, data) => (tune = data) }, new Cache(join(folder, 'cache')));
    return tune;
}

test('a voice begins without the transposition of the one before', async t => {
    const bass = 'V:2\n%%MIDI program 32\nC,,4 G,,,4 |';
    const plain = await tuneOf(t, `V:1\nz8 |\n${bass}`);
    assert.ok(plain);
    assert.deepEqual(await tuneOf(t, `V:1\n%%MIDI transpose -12\nz8 |\n${bass}`), plain);
});

test('a tune that fades on one speaker is refused', async t => {
    const { mock } = t.mock.method(console, 'error', () => {});
    const hollow = "V:1\n%%MIDI program 82\ng4 c'4 |"; // an instrument with its sides in opposite phase
    assert.equal(await tuneOf(t, hollow), undefined);
    assert.match(mock.calls[0].arguments[0], /one speaker/);
});
