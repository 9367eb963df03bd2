import assert from 'node:assert/strict';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import test from 'node:test';
import { Cache } from './files.mjs';
import { makeSounds } from './sounds.mjs';

// The bytes that become of a file with this text, or none.
async function soundOf(t, name, text) {
    const folder = mkdtempSync(join(tmpdir(), 'sound-'));
    t.after(() => rmSync(folder, { recursive: true }));
    const file = join(folder, name);
    writeFileSync(file, text);
    let sound;
    await makeSounds([file], { write: (_, data) => (sound = data) }, new Cache(join(folder, 'cache')));
    return sound;
}

function tuneOf(t, voices, beats = 4) {
    const loop = beats ? `%%loop ${beats}\n` : '';
    return soundOf(t, 'tune.abc', `X:1\nT:A test\nM:4/4\nL:1/8\nQ:1/4=240\n${loop}K:C\n${voices}\n`);
}

test('a voice begins without the transposition of the one before', async t => {
    const bass = 'V:2\n%%MIDI program 32\nC,,4 G,,,4 |';
    const plain = await tuneOf(t, `V:1\nz8 |\n${bass}`);
    assert.ok(plain);
    assert.deepEqual(await tuneOf(t, `V:1\n%%MIDI transpose -12\nz8 |\n${bass}`), plain);
});

test('a tune that doesn’t loop, or isn’t one on a phone, is refused', async t => {
    const { mock } = t.mock.method(console, 'error', () => {});
    const melody = (program, volumes) =>
        `V:1\n%%MIDI program ${program}\n` + volumes.map(volume => `%%MIDI control 7 ${volume}\n${"e4 c'4 | ".repeat(8)}\n`).join('');
    const bass = volume => `V:2\n%%MIDI program 32\n%%MIDI control 7 ${volume}\n${'C,,4 G,,,4 | '.repeat(16)}\n`;
    const cases = [
        [melody(71, [60, 60]), /no bass/],
        [melody(71, [50, 50]) + bass(40), /its bass has/],
        [melody(71, [50, 70]) + bass(110), /loudness changes/],
        [melody(71, [50, 50]) + bass(110), /1.07 times as long as its %%loop/, 60],
        [melody(71, [50, 50]) + bass(110), /needs a line "%%loop/, 0],
        [melody(71, [50, 50]) + bass(110)],
    ];
    for (const [voices, problem, beats = 64] of cases) {
        const earlier = mock.calls.length;
        assert.equal(Boolean(await tuneOf(t, voices, beats)), !problem, `${problem}`);
        if (problem) assert.match(mock.calls[earlier].arguments[0], problem);
    }
});

test('a sound that one speaker can’t play, because its sides cancel out, is refused', async t => {
    const { mock } = t.mock.method(console, 'error', () => {});
    const ring = sides => soundOf(t, 'sounds.json', JSON.stringify({ ring: `synth 0.2 sine 600 remix ${sides}` }));
    assert.ok(await ring('1 1'));
    assert.equal(await ring('1 1i'), undefined); // inverted
    assert.match(mock.calls[0].arguments[0], /one speaker/);
});
