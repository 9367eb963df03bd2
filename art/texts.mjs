// Makes the ten language tables from the features' *.texts files. A text is its id, and a line for each language:
//
//     # A comment, for translators too.
//     [9200086]
//     en: Level {0}-{1}
//     ger: Level {0}-{1}
//     …
//
// \n is a line break and \u200b any character by its code. A line "oldid: 12" keeps a text's former id, and "seconds: 2.7" tells
// how long a text that goes by itself can be read, such as a toast: longer words are refused.
// glossary.txt, beside the common texts, has one word for each thing.
import { readFileSync } from 'node:fs';
import { report, reportFatal } from './files.mjs';
import { faultsOfSpelling, goneBeforeRead, readGlossary, wrongWords } from './text_rules.mjs';

export const languages = ['en', 'ger', 'fr', 'es', 'ptbr', 'jp', 'ko', 'zhcn', 'zhtw', 'th'];

export function makeLanguageTables(sources, output) {
    const texts = new Map();
    for (const text of sources.filter(file => file.endsWith('.texts')).flatMap(readTexts)) {
        const first = texts.get(text.id);
        if (first) reportFatal(text.place, `the id ${text.id} is taken by ${first.place}`);
        else texts.set(text.id, text);
        checkLanguages(text);
        for (const fault of [...faultsOfSpelling(text.lines), ...goneBeforeRead(text.lines)]) reportFatal(text.place, `${text.id} ${fault}`);
    }
    const glossary = sources.filter(file => file.endsWith('/glossary.txt')).flatMap(readWords);
    for (const { id, place, lines } of texts.values())
        for (const warning of wrongWords(lines, glossary)) report(place, `${id} ${warning}`);
    const sorted = [...texts.values()].sort((a, b) => a.id - b.id);
    for (const language of languages) {
        const rows = sorted.map(({ id, lines }) => ({ id, oldid: Number(lines.oldid ?? 0), lan: lines[language] }));
        output.writeTable(`Assets/Duviriz/CDLan/CD9_Lan_${language}.json`, rows);
    }
}

function readTexts(file) {
    const texts = [];
    for (const [index, line] of readFileSync(file, 'utf8').split(/\r?\n/).entries()) {
        const place = `${file}:${index + 1}`;
        const [, id] = line.match(/^\[(\d+)\]$/) ?? [];
        const [, key, words] = line.match(/^(\w+): (.+)$/) ?? [];
        const text = texts.at(-1);
        if (id) texts.push({ id: Number(id), place, lines: {} });
        else if (text && [...languages, 'oldid', 'seconds'].includes(key) && !text.lines[key]) text.lines[key] = unescaped(words);
        else if (line && !line.startsWith('#')) reportFatal(place, 'expected [id], or once for each language "code: text"');
    }
    return texts;
}

const readWords = file =>
    readGlossary(readFileSync(file, 'utf8'), line => reportFatal(`${file}:${line}`, 'expected [thing], or "code: word, not wrong, wrong"'));

const unescaped = words =>
    words.replace(/\\(n|u[\da-f]{4})/g, (_, code) => (code === 'n' ? '\n' : String.fromCharCode(parseInt(code.slice(1), 16))));

const placeholdersOf = words => (words.match(/\{\d+/g) ?? []).sort().join();

function checkLanguages({ id, place, lines }) {
    for (const language of languages)
        if (!lines[language]) reportFatal(place, `${id} lacks the language ${language}`);
        else if (lines.en && placeholdersOf(lines[language]) !== placeholdersOf(lines.en))
            reportFatal(place, `${id} has other placeholders in ${language} than in en`);
}
