// The rules for the sizes of texts. These styles of styles.xml name the five that there are; whatever is larger is a picture made of
// letters, such as an event's title, and has a style of its own that says how large it is.
const named = ['caption', 'body', 'number', 'goal', 'title'];

const attributesOf = tag => Object.fromEntries([...tag.matchAll(/([\w-]+)="([^"]*)"/g)].map(([, name, value]) => [name, value]));

// `templates` is a Map from path to text.
export function checkTextSizes(stylesText, templates) {
    const styles = [...stylesText.matchAll(/<style [^>]*>/g)].map(([tag]) => attributesOf(tag)).filter(style => style.size);
    const sizes = styles.filter(({ name }) => named.includes(name)).map(({ size }) => Number(size));
    const sizesAre = `the sizes of texts are ${[...sizes].sort((a, b) => a - b).join(', ')}`;
    const faults = styles
        .filter(({ size }) => size < Math.max(...sizes) && !sizes.includes(Number(size)))
        .map(({ name, size }) => `The text style ${name} has the size ${size}, but ${sizesAre}`);
    for (const [file, text] of templates)
        for (const [, size] of text.matchAll(/ font-size="([^"]*)"/g))
            if (!sizes.includes(Number(size)))
                faults.push(`${file} has the font-size ${size}, but ${sizesAre}. For a larger one take a style that has it`);
    return faults;
}
