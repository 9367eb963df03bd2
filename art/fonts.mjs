// Cuts the fonts of the packages to the letters that the game can show, and lists their fallback order.
import { execFileSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { inflateSync } from 'node:zlib';
import { fingerprint } from './files.mjs';

const packaged = (family, letters, weight) =>
    `node_modules/@fontsource/${family}/files/${family}-${letters}-${weight}-normal.woff`;
const baloo = (letters, weight) => packaged('baloo-2', letters, weight);
const notoThai = weight => packaged('noto-sans-thai', 'thai', weight);
const notoAsian = '/usr/share/fonts/opentype/noto/NotoSansCJK-Bold.ttc';

// The letters of one language: all that its texts use, and what players' names are likely to.
const range = (first, last) => String.fromCodePoint(...Array.from({ length: last - first + 1 }, (_, i) => first + i));
const ascii = () => range(0x20, 0x7e);
const withoutDigits = () => ascii().replace(/\d/g, '');
const signs = range(0x370, 0x4ff) + range(0x2000, 0x33ff) + range(0xff00, 0xffef); // Greek, Cyrillic, kana, marks
const lettersOf = (language, common) => output =>
    signs + common + readFileSync(output.path(`Assets/Duviriz/CDLan/CD9_Lan_${language}.json`), 'utf8');
const standard = (name, firstRow, lastRow, firstCell = 0xa1) => {
    const codes = [];
    for (let row = firstRow; row <= lastRow; row++)
        for (let cell = firstCell; cell < 0xff; cell++) codes.push(row, cell, 0x20);
    return new TextDecoder(name).decode(Uint8Array.from(codes)).replaceAll('\ufffd', '');
};
const japanese = lettersOf('jp', standard('euc-jp', 0xb0, 0xcf));
const korean = lettersOf('ko', range(0xac00, 0xd7a3));
// All Chinese signs: the rare ones in names come from here, in every language.
const simplified = lettersOf('zhcn', range(0x4e00, 0x9fff) + range(0xf900, 0xfaff));
const traditional = lettersOf('zhtw', standard('big5', 0xa4, 0xc6, 0x40));

const fonts = {
    'Baloo2-Bold-letters.ttf': { file: baloo('latin', 700), letters: withoutDigits }, // which are lower than Asian signs
    'Baloo2-Bold-latin.ttf': { file: baloo('latin', 700) },
    'Baloo2-Bold-latin-ext.ttf': { file: baloo('latin-ext', 700) },
    'Baloo2-Bold-vietnamese.ttf': { file: baloo('vietnamese', 700) }, // in players' names
    'Baloo2-Heavy-letters.ttf': { file: baloo('latin', 800), letters: ascii },
    'Baloo2-Heavy-latin.ttf': { file: baloo('latin', 800) },
    'Baloo2-Heavy-latin-ext.ttf': { file: baloo('latin-ext', 800) },
    'Baloo2-Heavy-vietnamese.ttf': { file: baloo('vietnamese', 800) },
    'NotoThai-Bold.ttf': { file: notoThai(700) },
    'NotoThai-Heavy.ttf': { file: notoThai(900) },
    'NotoJP-Bold.otf': { file: notoAsian, index: 0, letters: japanese },
    'NotoKR-Bold.otf': { file: notoAsian, index: 1, letters: korean },
    'NotoSC-Bold.otf': { file: notoAsian, index: 2, letters: simplified },
    'NotoTC-Bold.otf': { file: notoAsian, index: 3, letters: traditional },
    // As round and heavy as Baloo 2. There is no such font for Chinese.
    'MPlusRounded-Heavy.ttf': { file: packaged('m-plus-rounded-1c', 'japanese', 800), letters: japanese },
    'Jua-Heavy.ttf': { file: packaged('jua', 'korean', 400), letters: korean },
};

// A family "…-Heavy" is the same language in titles and on buttons.
const families = { ...familiesOf('Bold', ''), ...familiesOf('Heavy', '-Heavy') };

function familiesOf(weight, suffix) {
    const latin = ['latin', 'latin-ext', 'vietnamese'].map(letters => `Baloo2-${weight}-${letters}.ttf`);
    const thai = `NotoThai-${weight}.ttf`;
    const asian = ['SC', 'JP', 'KR', 'TC'].map(script => `Noto${script}-Bold.otf`);
    // In Chinese, Japanese and Korean, quotes, dots and dashes are as wide as the signs around them: they come from there.
    const startingWith = (...own) => [...new Set([`Baloo2-${weight}-letters.ttf`, ...own, ...latin, thai, ...asian])];
    const round = name => (weight === 'Heavy' ? [name] : []);
    return {
        [`Baloo2${suffix}`]: [...latin, ...asian, thai],
        [`NotoSC${suffix}`]: startingWith('NotoSC-Bold.otf'),
        [`NotoTC${suffix}`]: startingWith('NotoTC-Bold.otf'),
        [`NotoJP${suffix}`]: startingWith(...round('MPlusRounded-Heavy.ttf'), 'NotoJP-Bold.otf'),
        [`NotoKR${suffix}`]: startingWith(...round('Jua-Heavy.ttf'), 'NotoKR-Bold.otf'),
        [`NotoThai${suffix}`]: [...latin, thai, ...asian],
    };
}

// After the language tables, whose letters it reads.
export async function makeFonts(output, cache) {
    for (const [name, { file, index = 0, letters }] of Object.entries(fonts)) {
        const bytes = readFileSync(file);
        const font = file.endsWith('.woff') ? writeTtf(readWoff(bytes)) : bytes;
        output.write(`fonts/${name}`, letters ? await cut(font, index, letters(output), cache) : font);
    }
    output.write('fonts/fonts.json', JSON.stringify(families, null, 1));
}

async function cut(font, index, letters, cache) {
    const codes = [...new Set(letters)].map(letter => letter.codePointAt(0).toString(16)).sort().join('\n');
    const key = `fonts/${fingerprint(font, String(index), codes)}`;
    await cache.fill(key, () => {
        const folder = mkdtempSync(join(tmpdir(), 'font-'));
        const [whole, part, wanted] = ['whole', 'part', 'wanted'].map(name => join(folder, name));
        writeFileSync(whole, font);
        writeFileSync(wanted, codes);
        const options = [`--face-index=${index}`, `--unicodes-file=${wanted}`, '--notdef-outline', '--no-hinting'];
        execFileSync('hb-subset', [`--font-file=${whole}`, `--output-file=${part}`, ...options]);
        const cutFont = readFileSync(part);
        rmSync(folder, { recursive: true });
        return cutFont;
    });
    return cache.read(key);
}

function readWoff(woff) {
    const tables = new Map();
    for (let i = 0, at = 44; i < woff.readUInt16BE(12); i++, at += 20) {
        const [start, packedLength, length] = [4, 8, 12].map(field => woff.readUInt32BE(at + field));
        const data = woff.subarray(start, start + packedLength);
        tables.set(woff.toString('latin1', at, at + 4), packedLength < length ? inflateSync(data) : data);
    }
    return { kind: woff.readUInt32BE(4), tables };
}

function writeTtf({ kind, tables }) {
    const step = Math.floor(Math.log2(tables.size));
    const range = 16 << step;
    const head = Buffer.alloc(12 + 16 * tables.size);
    head.writeUInt32BE(kind, 0);
    [tables.size, range, step, 16 * tables.size - range].forEach((value, i) => head.writeUInt16BE(value, 4 + 2 * i));

    const parts = [head];
    let at = 12;
    let start = head.length;
    for (const [tag, data] of tables) {
        const padded = Buffer.concat([data, Buffer.alloc(-data.length & 3)]);
        let sum = 0;
        for (let i = 0; i < padded.length; i += 4) sum = (sum + padded.readUInt32BE(i)) >>> 0;
        head.write(tag, at, 'latin1');
        [sum, start, data.length].forEach((value, i) => head.writeUInt32BE(value, at + 4 + 4 * i));
        parts.push(padded);
        at += 16;
        start += padded.length;
    }
    return Buffer.concat(parts);
}
