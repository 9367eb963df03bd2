// When a kitchen's dishes are first ordered.

const Kitchens = ['1_1', '1_2', '1_3', '1_4', '2_1'];

// "17 (1-4, from level 24 on)"
export async function longestStretchWithoutNewDish() {
    const stretches = [];
    for (const name of Kitchens) {
        const { default: kitchen } = await import(`../../Assets/Duviriz/RidurovOzaze_${name}/kitchen.mjs`);
        const news = [...levelsWithNewDish(kitchen), kitchen.levels.length + 1];
        for (let i = 1; i < news.length; i++)
            stretches.push({ length: news[i] - news[i - 1] - 1, text: `${name.replace('_', '-')}, from level ${news[i - 1] + 1} on` });
    }
    const { length, text } = stretches.reduce((longest, next) => (next.length > longest.length ? next : longest));
    return `${length} (${text})`;
}

function levelsWithNewDish({ menus, levels }) {
    const known = new Set();
    return levels.flatMap(({ menu }, index) => {
        const dishes = [menu].flat().flatMap(name => menus[name].split(/[\s,]+/)).filter(dish => !known.has(dish));
        for (const dish of dishes) known.add(dish);
        return dishes.length ? [index + 1] : [];
    });
}
