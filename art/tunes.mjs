// What a tune, NAME.abc, needs beside its notes:
//
// - "%%loop 64": its length in the beats of its "Q:1/4=100". Then it begins anew.
// - A bass: a voice of a double bass (%%MIDI program 32) or a tuba (58).
// - A place on a phone, whose speaker plays no low notes. There its bass must be heard, and no eight bars may be much louder than
//   others. Where another instrument takes the melody over, set its volume (%%MIDI control 7) after its program. The build
//   refuses a tune that fails this, and tells by how much.

// A phone plays next to nothing of a bass. So another instrument plays its notes, too, an octave higher: a guitar, or a horn.
const doubles = { 32: 24, 58: 60 };
const bass = /^%%MIDI program (32|58)$/m;

const voicesOf = notes => `${notes.trimEnd()}\n`.split(/^(?=V:)/m); // an empty line would end the tune

// The notes as they are played. A voice would begin with the transposition and the strummed chords of the one before.
export function arranged(notes) {
    const voices = voicesOf(notes);
    const doubled = voices
        .filter(voice => bass.test(voice))
        .map(voice => voice.replace(/^V:\S+/, '$&0 octave=1').replace(bass, (_, program) => `%%MIDI program ${doubles[program]}`));
    return [...voices, ...doubled]
        .join('')
        .replace(/^V:.*/gm, '$&\n%%MIDI transpose 0\n%%MIDI chordattack 0')
        .replace(/^%%MIDI program 24$/gm, '$&\n%%MIDI chordattack 10'); // a guitar is strummed
}

// The tune without its other voices.
export function bassOf(notes) {
    const [head, ...voices] = voicesOf(notes);
    const low = voices.filter(voice => bass.test(voice));
    if (!low.length) throw new Error('it has no bass: a voice with %%MIDI program 32 or 58');
    return [head, ...low].join('');
}

// Nothing if the notes don't loop. A length of 1 is a whole note.
export function loopOf(notes) {
    const [, beats] = notes.match(/^%%loop (\d+)/m) ?? [];
    if (!beats) return null;
    const [bar, beat] = ['M', 'Q'].map(field => {
        const [, of, unit] = notes.match(new RegExp(`^${field}:(\\d+)/(\\d+)`, 'm')) ?? [];
        if (!unit) throw new Error(`${field}: isn't written as in "M:4/4" and "Q:1/4=100"`);
        return of / unit;
    });
    const [, tempo] = notes.match(/^Q:.*=(\d+)/m);
    return { seconds: (beats * 60) / tempo, length: beats * beat, bars: (beats * beat) / bar };
}

// Its samples in parts of eight bars.
export function sectionsOf({ bars }, channels) {
    const count = Math.max(1, Math.round(bars / 8));
    const length = channels[0].length / count;
    return Array.from({ length: count }, (_, at) => channels.map(side => side.subarray(at * length, (at + 1) * length)));
}
