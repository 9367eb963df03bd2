/*
 * Sizes nodes to their texts and places children in rows, from the upper edge down. Run fits the
 * enabled text fitters first and then the layouts, deepest first, because each step reads sizes
 * that an earlier one may have set. Place measures the children, fits its own node, and then goes
 * through the same rows again to position them. Rebuild does this at once for a single subtree.
 */
#include "engine/ui/Layout.h"

#include "engine/ui/Text.h"

#include <ranges>

namespace
{
// Inner layouts first, so that the outer ones know their size.
std::vector<std::pair<int, Layout*>> groups;
std::vector<TextFitter*> fitters;

int DepthOf(const Node& node)
{
    int depth = 0;
    for (const Node* parent = node.Parent(); parent; parent = parent->Parent()) depth++;
    return depth;
}

Vec2 ScaledSize(const Node& child) { return child.Size() * child.Scale(); }
} // namespace

void Layout::Describe(Description<Layout>& is)
{
    is.Field("direction", &Layout::direction);
    is.Field("alignment", &Layout::alignment);
    is.Field("spacing", &Layout::spacing);
    is.Field("left", &Layout::left);
    is.Field("right", &Layout::right);
    is.Field("top", &Layout::top);
    is.Field("bottom", &Layout::bottom);
    is.Field("columns", &Layout::columns);
    is.Field("fit-width", &Layout::fitsWidth);
    is.Field("fit-height", &Layout::fitsHeight);
}
REGISTER_COMPONENT(Layout);
REGISTER_COMPONENT(LayoutIgnored);

void Layout::Enabled()
{
    const int depth = DepthOf(GetNode());
    const auto isOuter = [depth](const auto& group) { return group.first < depth; };
    // Goes before the first shallower group, so depths fall from front to back and equal ones keep
    // the order in which they were enabled.
    groups.insert(std::find_if(groups.begin(), groups.end(), isOuter), {depth, this});
}

void Layout::Disabled()
{
    std::erase_if(groups, [this](const auto& group) { return group.second == this; });
}

void Layout::Run()
{
    for (TextFitter* fitter : fitters) fitter->Fit();
    for (const auto& [depth, group] : groups) group->Place();
}

void Layout::Rebuild()
{
    for (TextFitter* fitter : GetNode().AllBelow<TextFitter>()) fitter->Fit();
    const std::vector<Layout*> outerFirst = GetNode().AllBelow<Layout>();
    for (Layout* group : std::views::reverse(outerFirst)) group->Place();
}

void Layout::Place()
{
    static std::vector<Node*> children; // kept, so that frames don't allocate
    children.clear();
    for (Node* child : GetNode().Children())
        if (child->IsActiveSelf() && !child->Get<LayoutIgnored>()) children.push_back(child);

    const Vec2 content = SizeOf(children);
    // Must come before the box is read, as it may resize the node.
    FitTo(content);

    const Rect box = GetNode().Box();
    const Rect room{{box.min.x + left, box.min.y + bottom}, {box.max.x - right, box.max.y - top}};
    const Vec2 align = Alignment();
    // Alignment shares out the spare height: with 100 of room and 60 of content, the middle starts
    // 20 below the top. Content that is too high makes the rest negative and sticks out, in the
    // middle case by as much at both ends.
    float y = room.max.y - (room.Height() - content.y) * align.y;
    for (Children rest = children; !rest.empty();)
    {
        const Children row = TakeRow(rest);
        const Vec2 size = SizeOfRow(row);
        PlaceRow(row, {room.min.x + (room.Width() - size.x) * align.x, y}, size.y);
        y -= size.y + spacing;
    }
}

int Layout::EvenColumns(std::size_t cells, int most)
{
    // Both divisions round up. Five cells with at most 4 give 2 rows and so 3 columns, which makes
    // rows of 3 and 2 instead of 4 and 1. No cells count as one, and `most` must not be 0.
    const int count = std::max(1, static_cast<int>(cells)), rows = (count + most - 1) / most;
    return (count + rows - 1) / rows;
}

// Takes the first row off the front.
Layout::Children Layout::TakeRow(Children& rest) const
{
    std::size_t length = rest.size();
    if (direction == Direction::Column) length = 1;
    // Takes at least one child even with 0 columns, or the loops over the rows would never end.
    if (direction == Direction::Grid) length = std::min<std::size_t>(length, std::max(1, columns));
    const Children row = rest.first(length);
    rest = rest.subspan(length);
    return row;
}

Vec2 Layout::SizeOfRow(Children row) const
{
    Vec2 size;
    for (const Node* child : row)
    {
        const Vec2 room = ScaledSize(*child);
        // Spacing goes between children only, so the first adds none: widths 10 and 20 with a
        // spacing of 5 make 35.
        size = {size.x + room.x + (child == row.front() ? 0 : spacing), std::max(size.y, room.y)};
    }
    return size;
}

Vec2 Layout::SizeOf(Children children) const
{
    Vec2 size;
    for (Children rest = children; !rest.empty();)
    {
        const bool isFirst = rest.size() == children.size();
        const Vec2 row = SizeOfRow(TakeRow(rest));
        size = {std::max(size.x, row.x), size.y + row.y + (isFirst ? 0 : spacing)};
    }
    return size;
}

void Layout::FitTo(Vec2 content)
{
    Vec2 size = GetNode().Size();
    if (fitsWidth) size.x = content.x + left + right;
    if (fitsHeight) size.y = content.y + top + bottom;
    if (size != GetNode().Size()) GetNode().SetSize(size);
}

// From (0, 0) for the upper left to (1, 1) for the lower right.
Vec2 Layout::Alignment() const
{
    // The enum runs row by row, three to a row: MiddleRight is 5, so row 1 and column 2, which
    // gives (1, 0.5).
    const int corner = static_cast<int>(alignment), row = corner / 3, column = corner % 3;
    return Vec2(column, row) / 2;
}

void Layout::PlaceRow(Children row, Vec2 upperLeft, float height) const
{
    const float drop = direction == Direction::Row ? Alignment().y : 0.5f; // of a lower child in its row
    float x = upperLeft.x;
    for (Node* child : row)
    {
        const Vec2 size = ScaledSize(*child);
        const Vec2 corner{x, upperLeft.y - size.y - (height - size.y) * drop};
        // The corner is the lower left one; the pivot's share of the size leads from there to the
        // node's position.
        child->SetLocalPosition({corner + child->Pivot() * size, child->Depth()});
        x += size.x + spacing;
    }
}

void TextFitter::Describe(Description<TextFitter>& is)
{
    is.Field("fit-width", &TextFitter::fitsWidth);
    is.Field("fit-height", &TextFitter::fitsHeight);
    is.Field("room", &TextFitter::room);
    is.Field("at-least", &TextFitter::atLeast);
    is.Field("max-width", &TextFitter::maxWidth);
}
REGISTER_COMPONENT(TextFitter);

void TextFitter::Enabled() { fitters.push_back(this); }
void TextFitter::Disabled() { std::erase(fitters, this); }

void TextFitter::Fit()
{
    Text* text = GetNode().Get<Text>();
    if (!text) return;
    const Vec2 wanted = text->NeededSize() + room;
    Vec2 needed{std::max(wanted.x, atLeast.x), std::max(wanted.y, atLeast.y)};
    // Comes last, so the maximum wins over `atLeast`.
    if (maxWidth > 0) needed.x = std::min(needed.x, maxWidth);
    const Vec2 size = GetNode().Size();
    GetNode().SetSize({fitsWidth ? needed.x : size.x, fitsHeight ? needed.y : size.y});
}
