// What the texts must keep to. Faults of spelling fail the build; of words that the glossary calls wrong it warns.

const wideScript = '[\\u3040-\\u30ff\\u3400-\\u9fff]';
const narrowMark = '[!?,.:;()]';

const spelling = [
    { languages: ['fr', 'ger', 'es'], wrong: / [!?:;%…»]|« /, rule: 'needs \\u00a0 in place of the space beside a mark, or the line may break there' },
    { languages: ['en', 'fr'], wrong: /'/, rule: 'needs ’ in place of the straight apostrophe' },
    {
        languages: ['jp', 'zhcn', 'zhtw'],
        wrong: new RegExp(`${wideScript}${narrowMark}|${narrowMark}${wideScript}`),
        rule: 'needs full-width marks, such as ！ and 。',
    },
    { languages: ['th'], wrong: /[!?…”)\d}]\u200b/, rule: 'needs a space in place of \\u200b after a mark or a number' },
];

// A text's `lines` are its words by language.
export function faultsOfSpelling(lines) {
    const faults = spelling.flatMap(({ languages, wrong, rule }) =>
        languages.filter(language => wrong.test(lines[language] ?? '')).map(language => `in ${language} ${rule}`),
    );
    if (gluesSentences(lines)) faults.push('in th needs a space in place of \\u200b between two sentences');
    return faults;
}

// Thai has no full stop, so the English line tells how many sentences there are. The spaces around a number end none.
function gluesSentences({ en = '', th = '' }) {
    const sentenceEnds = en.match(/[.!?…][”’")]*\s+(?=[\p{Lu}\d“‘{])/gu) ?? [];
    const spaces = th.match(/(?<![\dA-Za-z}])\s(?![\dA-Za-z{])/g) ?? [];
    return spaces.length < sentenceEnds.length;
}

// Who reads slowly needs half a second to find a text, and then this for each word, or for each letter where words don't stand apart.
const secondsPerWord = 0.35;
const secondsPerLetter = 0.12;

function secondsToRead(language, words) {
    const isByLetter = ['jp', 'ko', 'zhcn', 'zhtw', 'th'].includes(language);
    const read = words.replace(/\{\d+\}/g, '0').match(isByLetter ? /[\p{L}\d]/gu : /\S*[\p{L}\d]\S*/gu) ?? [];
    return 0.5 + read.length * (isByLetter ? secondsPerLetter : secondsPerWord);
}

// Of a text that goes by itself after so many `seconds`.
export function goneBeforeRead({ seconds, ...lines }) {
    const needs = Object.entries(lines).map(([language, words]) => [language, secondsToRead(language, words)]);
    return needs
        .filter(([, needed]) => needed > Number(seconds ?? Infinity) + 1e-6)
        .map(([language, needed]) => `in ${language} takes ${needed.toFixed(2)} s to read, and is gone after ${seconds} s`);
}

// A glossary's wrong words. A line that it can't read goes to `complain`, with its number.
export function readGlossary(text, complain) {
    const entries = [];
    let thing;
    for (const [index, line] of text.split(/\r?\n/).entries()) {
        const [, heading] = line.match(/^\[(.+)\]$/) ?? [];
        const [, language, right, wrong] = line.match(/^(\w+): (.+?)(?:, not (.+))?$/) ?? [];
        if (heading) thing = anyOf([`${heading}*`]);
        else if (thing && wrong) entries.push({ language, thing, right, wrong: anyOf(wrong.split(', ')) });
        else if (line && !line.startsWith('#') && !(thing && right)) complain(index + 1);
    }
    return entries;
}

// A wrong word counts where the English line names the thing: "heart" is right for a heart, and wrong for a like.
export function wrongWords(lines, glossary) {
    return glossary.flatMap(({ language, thing, right, wrong }) => {
        const [word] = lines[language]?.match(wrong) ?? [];
        const isMeant = language === 'en' || thing.test(lines.en);
        return word && isMeant ? [`in ${language} says "${word}", where the glossary has "${right}"`] : [];
    });
}

// Latin words count as a whole; in the other scripts there is often no space between words.
function anyOf(words) {
    const whole = word => `(?<!\\p{L})${word.replace('*', '\\p{L}*')}(?!\\p{L})`;
    return new RegExp(words.map(word => (/\p{Script=Latin}/u.test(word) ? whole(word) : word)).join('|'), 'iu');
}
