// The rules for the shape of the code: no include goes up a layer, features form no circle, no folder outgrows its
// compilation unit, each text that is named exists, and what nobody calls says so. Each function takes the files as a Map from
// path to text, and returns its complaints.
import { dirname } from 'node:path';

const mostLinesInAUnit = 2500;

// The folders of layers.txt, each with its rank.
function readLayers(text) {
    const lines = text.split('\n').filter(line => line && !line.startsWith('#'));
    return lines.flatMap((line, rank) =>
        line.split(' ').map(folder => ({ rank, pattern: new RegExp(`^${folder.replaceAll('*', '[^/]+')}(?=/|$)`), folder })),
    );
}

function layerOf(file, layers) {
    const specific = ({ folder }) => folder.replaceAll('*', '').length;
    const [layer] = layers.filter(({ pattern }) => pattern.test(file)).sort((a, b) => specific(b) - specific(a));
    return layer && { rank: layer.rank, name: file.match(layer.pattern)[0] };
}

// `files` are those below source/, by the paths that includes use.
export function checkLayers(files, layersText) {
    const layers = readLayers(layersText);
    const faults = [];
    const peers = new Map(); // the layers of its own rank that each one includes
    for (const [file, text] of files) {
        const own = layerOf(file, layers);
        if (!own) faults.push(`source/${file} is in no layer of source/layers.txt`);
        for (const [, bracket, header] of own ? text.matchAll(/^\s*#\s*include\s*(["<])([^">]*)/gm) : []) {
            if (bracket === '<' && !files.has(header)) continue; // a library's
            const other = files.has(header) && layerOf(header, layers);
            if (!other) faults.push(`source/${file} includes ${header}, which is no path below source/`);
            else if (other.rank > own.rank) faults.push(`source/${file} includes ${header}, of a higher layer`);
            else if (other.rank === own.rank && other.name !== own.name)
                peers.set(own.name, new Set(peers.get(own.name)).add(other.name));
        }
    }
    const circle = findCircle(peers);
    return circle ? [...faults, `These features include each other: ${circle.join(' -> ')}`] : faults;
}

function findCircle(edges) {
    const cleared = new Set();
    const visit = (node, path) => {
        if (path.includes(node)) return [...path.slice(path.indexOf(node)), node];
        if (cleared.has(node)) return undefined;
        for (const next of edges.get(node) ?? []) {
            const circle = visit(next, [...path, node]);
            if (circle) return circle;
        }
        cleared.add(node);
    };
    return [...edges.keys()].map(node => visit(node, [])).find(Boolean);
}

export function checkUnitSizes(files) {
    const lines = new Map();
    for (const [file, text] of files)
        if (file.endsWith('.cpp')) lines.set(dirname(file), (lines.get(dirname(file)) ?? 0) + text.split('\n').length);
    return [...lines]
        .filter(([, count]) => count > mostLinesInAUnit)
        .map(([folder, count]) => `${folder} has ${count} lines in .cpp files, over ${mostLinesInAUnit}: split it by subject`);
}

// For a feature's new texts. Ids above 9400000 are free to choose.
export function nextFreeHundred(ids) {
    const last = Math.max(9400000, ...[...ids].filter(id => id < 9500000));
    return (Math.floor(last / 100) + 1) * 100;
}

// `ids` are those of the *.texts files. Headers aren't checked: Seasons.h names seasons that have no content yet.
export function checkTextIds(files, ids) {
    const faults = [];
    for (const [file, text] of files)
        for (const [, id] of file.endsWith('.cpp') ? text.matchAll(/(?<![\w.])(9[1-4]\d{5})(?![\w.])/g) : []) {
            const isBase = ids.has(Number(id) + 1); // "plus the phase", counted from 1
            if (!ids.has(Number(id)) && !isBase) faults.push(`source/${file} names the text ${id}, which no *.texts file has`);
        }
    return faults;
}

const withoutComments = text => text.replaceAll(/\/\/.*|^#include.*/gm, '');
const declaration = /^ +(?!return |co_return |else |new |throw |delete )[\w:<>,&*\[\] ]*?[\w>&*\]] [&*]?(\w+)\(/gm;
// What stands at the left margin, with its body: a class, or a function outside one.
const item = /^(?!namespace\b)[^\s{}#].*(?:\n .*)*(?:\n\{\n(?:(?!\}).*\n)*\})?/gm;

function count(texts, pattern) {
    const counts = new Map();
    for (const text of texts)
        for (const [whole, name] of text.matchAll(pattern)) counts.set(name ?? whole, (counts.get(name ?? whole) ?? 0) + 1);
    return counts;
}

// How often each name stands in its own items: `namesOf` gives the names that an item defines.
function countOwn(code, namesOf) {
    const own = new Map();
    for (const text of code)
        for (const [body] of text.matchAll(item))
            for (const name of new Set(namesOf(body)))
                own.set(name, (own.get(name) ?? 0) + [...body.matchAll(new RegExp(`\\b${name}\\b`, 'g'))].length);
    return own;
}

const isWatched = file => !/^(engine|services|asleep|ui\/kit)\//.test(file); // the kit's samples are for the gallery
const advice = 'Delete it, or let it sleep (source/asleep/README.md)';

// A function that nothing calls, but perhaps itself, goes or sleeps: it then stands in the paragraph "// asleep" at the end of its
// class. Names that several classes share are called if one of them is. `others` are the texts that may also name a function:
// tools and templates.
export function checkSleepers(files, others) {
    const code = new Map([...files].map(([file, text]) => [file, withoutComments(text)]));
    const headers = [...code].filter(([file]) => file.endsWith('.h'));
    const words = count([...code.values(), ...others], /\w+/g);
    const declared = count(headers.map(([, text]) => text), declaration);
    const bodies = [...code].filter(([file]) => file.endsWith('.cpp')).map(([, text]) => text);
    const defined = countOwn(bodies, body => [body.match(/^.*?::(\w+)\(/)?.[1] ?? []].flat());
    const faults = [];
    for (const [file] of headers.filter(([file]) => isWatched(file)))
        for (const paragraph of files.get(file).split(/\n\s*\n/)) {
            const [awake, asleep = ''] = paragraph.split('// asleep\n').map(withoutComments);
            const callsOf = ([, name]) => words.get(name) - declared.get(name) - (defined.get(name) ?? 0);
            for (const found of awake.matchAll(declaration))
                if (callsOf(found) <= 0) faults.push(`source/${file}: nobody calls ${found[1]}. ${advice}`);
            for (const found of asleep.matchAll(declaration))
                if (callsOf(found) > 0 && declared.get(found[1]) === 1)
                    faults.push(`source/${file}: ${found[1]} is called now, so it doesn't sleep any more`);
        }
    return faults;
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
        return registered.has(name) ? [name] : [];
    });
    return [...code].filter(([file]) => isWatched(file)).flatMap(([file, text]) =>
        [...text.matchAll(registration)]
            .filter(([, name]) => words.get(name) === own.get(name))
            .map(([, name]) => `source/${file}: no template and no code uses ${name}. ${advice}`),
    );
}
