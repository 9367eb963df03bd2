// Plays the notes of every NAME.abc, and mixes what a folder's sounds.json describes, into NAME.ogg.
import { execFile } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { promisify } from 'node:util';
import { fingerprint, forEach, readList } from './files.mjs';

const soundFont = '/usr/share/sounds/sf2/FluidR3_GM.sf2';
const loudness = -16; // dB, of the loudest twentieth of a second
const madeWith = fingerprint(readFileSync('art/sounds.mjs'));

export async function makeSounds(sources, output, cache) {
    const sounds = sources.flatMap(file => {
        if (file.endsWith('/sounds.json')) return listSounds(file);
        return file.endsWith('.abc')
            ? [{ file, name: file.replace(/abc$/, 'ogg'), notes: readFileSync(file, 'utf8') }]
            : [];
    });
    await forEach(sounds, async sound => {
        const key = fingerprint(madeWith, sound.notes ?? sound.recipe);
        await cache.fill(key, () => make(sound));
        output.write(sound.name, cache.read(key));
    });
}

// A folder's sounds.json: {"button": "synth 0.1 sine 500:900 …"} is button.ogg, in the words of sox.
const listSounds = file =>
    readList(file).map(([name, recipe]) => ({ file, name: `${dirname(file)}/${name}.ogg`, recipe }));

async function make({ file, notes, recipe }) {
    const folder = mkdtempSync(join(tmpdir(), 'sound-'));
    const [midi, raw, cut, ogg] = ['notes.mid', 'raw.wav', 'cut.wav', 'sound.ogg'].map(name => join(folder, name));
    try {
        if (notes) {
            const { stdout } = await run('abc2midi', file, '-quiet', '-o', midi);
            const wrong = stdout.match(/^Error.*/m);
            if (wrong) throw new Error(wrong[0]);
            await run('fluidsynth', '-ni', '-g', '0.5', '-T', 'wav', '-F', raw, soundFont, midi);
        } else {
            await sox('-n', '-r', '44100', '-c', '2', raw, ...recipe.split(' '));
        }

        const seconds = notes && loopSeconds(notes);
        if (seconds) {
            // What still rings after the last bar sounds into the first one, so that the tune goes round unnoticed.
            const part = (...range) => ['-v', '1', `|sox "${raw}" -p trim ${range.join(' ')}`];
            await sox('-m', ...part(0, seconds), ...part(seconds), cut, 'trim', '0', seconds);
        } else {
            const softStart = seconds => ['silence', '1', '0.001', '-50d', 'fade', seconds, 'reverse'];
            await sox(raw, cut, ...softStart(0.001), ...softStart(0.03));
        }
        const { stderr } = await sox(cut, '-n', 'stats');
        const loudest = stderr.match(/RMS Pk dB\s+(-[\d.]+)/);
        if (!loudest) throw new Error('nothing can be heard');
        await sox(cut, '-C', '4', ogg, 'gain', '-l', loudness - loudest[1]);
        return readFileSync(ogg);
    } finally {
        rmSync(folder, { recursive: true });
    }
}

// "%%loop 64" says that a tune goes round after 64 of the beats of its "Q:1/4=100".
function loopSeconds(notes) {
    const beats = notes.match(/^%%loop (\d+)/m);
    const tempo = notes.match(/^Q:.*=(\d+)/m);
    return beats && tempo && (beats[1] * 60) / tempo[1];
}

const sox = (...args) => run('sox', '-R', ...args); // -R: the same bytes each time

async function run(program, ...args) {
    try {
        return await promisify(execFile)(program, args.map(String));
    } catch (error) {
        throw new Error(
            error.code === 'ENOENT'
                ? `expected the program ${program}; script/prepare installs it`
                : error.stderr || error.message,
        );
    }
}
