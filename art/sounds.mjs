// Makes NAME.ogg of the notes in every NAME.abc, and of each entry of a folder's sounds.json.
//
// "pop": "synth 0.1 sine 500:900 fade q 0 0.1 0.09" is pop.ogg, as arguments of sox. In place of `synth` it can begin with
// an instrument, "marimba 240 ceg2 reverb" (beats a minute, notes as in an .abc, effects), or with another sound of the
// folder, "coin speed 200c". The parts of a list sound together; "… @-8" is one that stays 8 dB behind the others. All
// tunes are made equally loud to the ear, and so are all sounds of a kind. A word in the list says which: "tap", "tick" (a tap
// that is heard many times in a row), "kitchen" for what answers the player there, or "cooking" for what goes on by itself.
// Without any it is one of the rewards and great moments. "pop.2" and "pop.3" are further takes of "pop", which the game plays
// by turns. tunes.mjs tells what a tune needs.
import { execFile } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { promisify } from 'node:util';
import { fingerprint, forEach, readList } from './files.mjs';
import { loudnessOfSound, loudnessOfTune, onOneSpeaker, onPhone, peakOf } from './loudness.mjs';
import { arranged, bassOf, loopOf, sectionsOf } from './tunes.mjs';

const soundFont = '/usr/share/sounds/sf2/FluidR3_GM.sf2';
const loudness = { tap: -20, tick: -22, kitchen: -19.5, cooking: -23.5, reward: -16, tune: -22.5 }; // LUFS
const highestPeak = -1; // dB; what would be higher is limited
const mostLostOnOneSpeaker = 3; // dB
const lowestBass = -10; // dB beside the whole tune, on a phone
const mostBetweenSections = 1.5; // dB, on a phone
const longestJingle = 10; // seconds; longer notes are a tune, and loop
const madeWith = fingerprint(...['sounds', 'tunes', 'loudness'].map(name => readFileSync(`art/${name}.mjs`)));

// Their numbers in the sound font. Percussion knows only one note, C.
const instruments = {
    ...{ celesta: 8, glockenspiel: 9, musicbox: 10, vibraphone: 11, marimba: 12, xylophone: 13, bells: 14 },
    ...{ pizzicato: 45, harp: 46, timpani: 47, strings: 48, wahwah: 59, brass: 61, bassoon: 70, clarinet: 71, flute: 73 },
    ...{ whistle: 78, ocarina: 79, kalimba: 108, tinklebell: 112, woodblock: 115, taiko: 116, tom: 117 },
};
const percussion = {
    ...{ clap: 39, hat: 42, cymbal: 49, tambourine: 54, splash: 55, cabasa: 69, maracas: 70, guiro: 74, claves: 75 },
    ...{ triangle: 81, shaker: 82, sleighbell: 83, belltree: 84, castanets: 85 },
};

export async function makeSounds(sources, output, cache) {
    const sounds = sources.flatMap(file => {
        if (file.endsWith('/sounds.json')) return listSounds(file);
        return file.endsWith('.abc')
            ? [{ file, name: file.replace(/abc$/, 'ogg'), notes: readFileSync(file, 'utf8') }]
            : [];
    });
    const studio = new Studio();
    await forEach(sounds, async sound => {
        const { notes, parts, kind } = sound;
        const key = fingerprint(madeWith, JSON.stringify([notes, parts, kind]));
        await cache.fill(key, () => studio.make(sound));
        output.write(sound.name, cache.read(key));
    });
    studio.clear();
}

function listSounds(file) {
    const recipes = readList(file).map(([name, recipe]) => [name, [recipe].flat()]);
    return recipes.map(([name, recipe]) => ({
        file,
        name: `${dirname(file)}/${name}.ogg`,
        parts: partsOf(name, Object.fromEntries(recipes)),
        kind: recipe.find(part => part in loudness),
    }));
}

// The arguments of each part, with references to other sounds expanded.
const partsOf = (name, { [name]: recipe, ...others }) =>
    recipe
        .filter(part => !(part in loudness))
        .map(part => part.split(' '))
        .map(([start, ...words]) => [start in others ? partsOf(start, others) : start, ...words]);

class Studio {
    #folder = mkdtempSync(join(tmpdir(), 'sounds-'));
    #files = 0;
    #played = new Map(); // what several sounds are made of is played once

    clear() {
        rmSync(this.#folder, { recursive: true });
    }

    #newFile(kind = 'wav') {
        return join(this.#folder, `${this.#files++}.${kind}`);
    }

    async make({ notes, parts, kind = 'reward' }) {
        const [cut, ogg] = [this.#newFile(), this.#newFile('ogg')];
        const raw = await (notes ? this.#playNotes(notes) : this.#playTogether(parts));
        const loop = notes && loopOf(notes);
        if (loop) {
            const { seconds } = loop;
            await this.#checkLength(notes, loop);
            // The tail after the last bar is mixed into the first one, so that the loop is seamless.
            const part = (...range) => ['-v', '1', `|sox "${raw}" -p trim ${range.join(' ')}`];
            await sox('-m', ...part(0, seconds), ...part(seconds), cut, 'trim', '0', seconds);
        } else {
            const from = loud => ['silence', '1', '0.001', loud];
            const softStart = seconds => [...from('-50d'), 'fade', seconds, 'reverse'];
            await sox(raw, cut, ...from('-80d'), 'gain', '-n', '-1', ...softStart(0.001), ...softStart(0.03));
        }
        const { channels, rate } = await this.#samplesOf(cut);
        if (notes && !loop && channels[0].length > longestJingle * rate) throw new Error('a tune needs a line "%%loop BEATS"');
        const [loudnessOf, wanted] = loop ? [loudnessOfTune, loudness.tune] : [loudnessOfSound, loudness[kind]];
        const heard = loudnessOf(channels, rate);
        const gain = wanted - heard;
        if (!Number.isFinite(gain)) throw new Error('nothing can be heard');
        const lost = heard - loudnessOf(onOneSpeaker(channels), rate);
        if (lost > mostLostOnOneSpeaker)
            throw new Error(
                `it loses ${lost.toFixed(1)} dB on one speaker, where an instrument's sides cancel out: choose another %%MIDI program`,
            );
        if (loop) await this.#checkOnPhone(notes, loop, onPhone(channels, rate), rate);
        const isTooHigh = peakOf(channels) + gain > highestPeak;
        const limited = ['gain', '-l', gain - highestPeak, 'gain', highestPeak];
        await sox(cut, '-C', '4', ogg, ...(isTooHigh ? limited : ['gain', gain]));
        return readFileSync(ogg);
    }

    // Notes beyond the loop would sound over its beginning.
    async #checkLength(notes, { length }) {
        const { stdout } = await run('mftext', await this.#midiOf(notes));
        const ends = [...stdout.matchAll(/^Time=(\d+) .*end of track/gm)].map(([, time]) => time / 1920); // of a whole note
        const ratio = Math.max(...ends) / length;
        if (Math.abs(ratio - 1) * length > 1 / 32) throw new Error(`its notes last ${ratio.toFixed(2)} times as long as its %%loop`);
    }

    async #checkOnPhone(notes, loop, channels, rate) {
        const bass = await this.#samplesOf(await this.#playNotes(bassOf(notes)));
        const beside = loudnessOfTune(onPhone(bass.channels, rate), rate) - loudnessOfTune(channels, rate);
        if (beside < lowestBass) throw new Error(`on a phone its bass has ${beside.toFixed(1)} dB beside the whole, and needs ${lowestBass}`);
        const sections = sectionsOf(loop, channels).map(section => loudnessOfTune(section, rate));
        if (Math.max(...sections) - Math.min(...sections) > mostBetweenSections)
            throw new Error(
                `on a phone its loudness changes by more than ${mostBetweenSections} dB: each eight bars have ` +
                    `${sections.map(level => level.toFixed(1)).join(', ')}. Set volumes with %%MIDI control 7`,
            );
    }

    async #samplesOf(wav) {
        const [raw, rate] = [this.#newFile('f32'), 44100];
        await sox(wav, '-r', rate, '-c', 2, raw); // one channel comes out of both speakers
        const samples = new Float32Array(new Uint8Array(readFileSync(raw)).buffer);
        const channels = [0, 1].map(side => Float32Array.from({ length: samples.length / 2 }, (_, at) => samples[2 * at + side]));
        return { channels, rate };
    }

    async #playTogether(parts) {
        const played = [];
        for (const part of parts) {
            const key = JSON.stringify(part);
            if (!this.#played.has(key)) this.#played.set(key, this.#play(part));
            played.push(await this.#played.get(key));
        }
        if (played.length === 1) return played[0];
        const mixed = this.#newFile();
        await sox('-m', ...played, mixed);
        return mixed;
    }

    async #play([start, ...words]) {
        const played = this.#newFile();
        const level = words.at(-1)?.startsWith('@') ? words.pop().slice(1) : 0;
        const end = ['gain', '-n', level];
        if (start === 'synth') await sox('-n', '-r', '44100', played, start, ...words, ...end);
        else if (Array.isArray(start)) await sox(await this.#playTogether(start), played, ...words, ...end);
        else {
            const [tempo, notes, ...effects] = words;
            const plain = await this.#playNotes(`${headFor(start, tempo)}\n${notes}\n`);
            await sox(plain, played, 'remix', '-', ...effects, ...end);
        }
        return played;
    }

    async #midiOf(notes) {
        const [abc, midi] = [this.#newFile('abc'), this.#newFile('mid')];
        writeFileSync(abc, arranged(notes));
        const { stdout } = await run('abc2midi', abc, '-quiet', '-o', midi);
        const wrong = stdout.match(/^Error.*/m);
        if (wrong) throw new Error(wrong[0]);
        return midi;
    }

    async #playNotes(notes) {
        const [midi, played] = [await this.#midiOf(notes), this.#newFile()];
        const onlyNeeded = ['-o', 'synth.dynamic-sample-loading=1'];
        await run('fluidsynth', '-ni', '-g', '0.5', ...onlyNeeded, '-T', 'wav', '-F', played, soundFont, midi);
        return played;
    }
}

function headFor(instrument, tempo) {
    const sound =
        instrument in percussion
            ? `channel 10\n%%MIDI drummap C ${percussion[instrument]}`
            : `program ${instruments[instrument]}`;
    if (sound.endsWith('undefined')) throw new Error(`there is no instrument ${instrument}`);
    return `X:1\nT:${instrument}\nM:4/4\nL:1/16\nQ:1/4=${tempo}\nK:C\n%%MIDI ${sound}`;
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
