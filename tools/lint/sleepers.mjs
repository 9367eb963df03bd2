// The rules for what nobody uses: it goes, or it sleeps (source/asleep/README.md). Each function takes the files below source/ as a
// Map from path to text, and returns its complaints. `others` are the texts that may also name something: tools and templates.
const advice = 'Delete it, or let it sleep (source/asleep/README.md)';
const isWatched = file => !/^(services|asleep)\/|\.driver\.cpp$/.test(file); // the gallery's samples need no other user
const isHeader = file => file.endsWith('.h');
const isSleepingBody = file => file.startsWith('asleep/members/');

const withoutComments = text => text.replaceAll(/\/\/.*|^#include.*/gm, '');
// In a header, with what follows the name.
const statement = 'return|co_return|co_await|else|new|throw|delete|using';
const declaration = new RegExp(`^(?! *(?:${statement}) )[\\w:<>,&*\\[\\] ]*?[\\w>&*\\]] [&*]?(\\w+)\\((?=([^;{]*))`, 'gm');
const sleepingPart = /^ *\/\/ asleep\n(?:.+\n)*/gm;
const awakePart = text => withoutComments(text.replaceAll(sleepingPart, ''));
const restingPart = text => (text.match(sleepingPart) ?? []).map(withoutComments).join('');
// What stands at the left margin, with its body: a class, or a function outside one.
const item = /^(?!namespace\b)[^\s{}#].*(?:\n .*)*(?:\n\{\n(?:(?!\}).*\n)*\})?/gm;

const wordsOf = texts => new Set(texts.flatMap(text => text.match(/\w+/g) ?? []));

function count(texts, pattern) {
    const counts = new Map();
    for (const text of texts)
        for (const [whole, name] of text.matchAll(pattern)) counts.set(name ?? whole, (counts.get(name ?? whole) ?? 0) + 1);
    return counts;
}

// Where each word stands, but for the names of functions where they are declared or defined: a list of places, each with its file
// and the function around it, `scope::own`.
function findMentions(files) {
    const mentions = new Map();
    for (const [file, text] of files) {
        const code = isHeader(file)
            ? awakePart(text).replaceAll(declaration, found => found.replace(/\w+\($/, '('))
            : withoutComments(text);
        for (const part of code.split(/^(?=[^\s{}#])/m)) {
            const [, scope = '', own = ''] = (!isHeader(file) && part.match(/^.*?(?:(\w+)::|(?<= ))(\w+)\(/)) || [];
            for (const word of wordsOf([part.replace(`${own}(`, '(')]))
                mentions.set(word, mentions.get(word) ?? []).get(word).push({ file, scope, own });
        }
    }
    return mentions;
}

// From each file to those that include it.
function findIncluders(files) {
    const includers = new Map([...files.keys()].map(file => [file, []]));
    for (const [file, text] of files)
        for (const [, header] of text.matchAll(/^#include "(.*)"/gm)) includers.get(header)?.push(file);
    return includers;
}

// A function that nothing calls, but perhaps itself or what sleeps, goes or sleeps: it then stands in the paragraph "// asleep" at
// the end of its class or namespace. Functions of one name are told apart by who sees their headers; only a template may call one
// that it doesn't see. engine/ is there for `tests` and for what sleeps, too.
export function checkSleepers(files, others, tests = []) {
    const headers = [...files].filter(([file]) => isHeader(file));
    const declared = count(headers.map(([, text]) => withoutComments(text)), declaration);
    const resting = count(headers.map(([, text]) => restingPart(text)), declaration);
    const sleeps = name => resting.has(name) && resting.get(name) === declared.get(name);
    const mentions = findMentions([...files].filter(([file]) => !isSleepingBody(file)));
    const includers = findIncluders(files);
    const templates = new Set(headers.filter(([, text]) => /\btemplate\b|\bauto\b.*\)/.test(text)).map(([file]) => file));
    const named = wordsOf(others);
    const sleepingBodies = [...files].filter(([file]) => isSleepingBody(file)).map(([, text]) => text);
    const namedForEngine = wordsOf([...tests, ...sleepingBodies]);
    const forCompiler = /^[a-z]+_[a-z_]+$/; // await_suspend

    const faults = [];
    for (const [file, text] of headers.filter(([file]) => isWatched(file))) {
        const readers = new Set([file]);
        for (const reader of readers) for (const next of includers.get(reader)) readers.add(next);
        const declares = scope => !scope || new RegExp(`(class|struct) ${scope}\\b(?!;)`).test(text);
        const isCalled = name =>
            mentions.get(name)?.some(({ file, scope, own }) => {
                const isItself = own === name && declares(scope);
                return !isItself && !sleeps(own) && (readers.has(file) || templates.has(file));
            });
        const isNamed = name =>
            named.has(name) || (file.startsWith('engine/') && (namedForEngine.has(name) || forCompiler.test(name)));
        for (const [, name, rest] of awakePart(text).matchAll(declaration))
            if (!/\b(override|final)\b/.test(rest) && !isNamed(name) && !isCalled(name))
                faults.push(`source/${file}: nobody calls ${name}. ${advice}`);
        for (const [, name] of restingPart(text).matchAll(declaration))
            if (declared.get(name) === 1 && isCalled(name))
                faults.push(`source/${file}: ${name} is called now, so it doesn't sleep any more`);
    }
    return faults;
}

// How often each name stands in its own items: `nameOf` gives the name that an item defines.
function countOwn(code, nameOf) {
    const own = new Map();
    for (const text of code)
        for (const [body] of text.matchAll(item)) {
            const name = nameOf(body);
            if (name) own.set(name, (own.get(name) ?? 0) + [...body.matchAll(new RegExp(`\\b${name}\\b`, 'g'))].length);
        }
    return own;
}

// The same for components and dialogs, which no template and no code but their own names.
export function checkSleepingClasses(files, others) {
    const code = new Map([...files].map(([file, text]) => [file, withoutComments(text)]));
    const uses = others.map(text => text.replaceAll(/ name="\w+"/g, '')); // a dialog's template has its class's name
    const words = count([...code.values(), ...uses], /\w+/g);
    const registration = /^REGISTER_(?:COMPONENT|DIALOG)\((\w+)\)/gm;
    const registered = new Set([...code.values()].flatMap(text => [...text.matchAll(registration)].map(([, name]) => name)));
    const own = countOwn(code.values(), body => {
        const name = body.match(/^(?:class |struct |using |REGISTER_\w+\(|[^({=]*?(?=\w+::\w+\())(\w+)/)?.[1];
        return registered.has(name) && name;
    });
    return [...code].filter(([file]) => isWatched(file)).flatMap(([file, text]) =>
        [...text.matchAll(registration)]
            .filter(([, name]) => words.get(name) === own.get(name))
            .map(([, name]) => `source/${file}: no template and no code uses ${name}. ${advice}`),
    );
}
