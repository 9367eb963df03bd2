/*
 * Sorts items into kinds by looking them up in the header's constant lists, and reads item lists
 * from table text. Parsing goes from the whole text to comma-separated pieces to parts split at
 * underscores; a bad piece is logged and left out while the others still count.
 */
#include "player/rewards/ZQPropHelper.h"

#include "engine/base/Format.h"
#include "engine/scene/FieldValue.h"
#include "framework/core/ZQDebug.h"

#include <algorithm>
#include <charconv>

const ZQPropHelper::Booster* ZQPropHelper::FindBooster(Item item)
{
    const auto found = std::ranges::find_if(Boosters, [item](const Booster& booster) {
        // Item 0 stands for a missing variant, so without this check it would match the first
        // booster that lacks one.
        return item != Item{} && (item == booster.base || item == booster.unlimited || item == booster.timed);
    });
    return found == std::end(Boosters) ? nullptr : found;
}

bool ZQPropHelper::IsInfiniteProp(Item item) { return std::ranges::count(InfinitePropsIds, item) > 0; }
bool ZQPropHelper::IsTimeLimitPropsIds(Item item) { return std::ranges::count(TimeLimitPropsIds, item) > 0; }
bool ZQPropHelper::IsTimeProp(Item item) { return std::ranges::count(TimePropsIds, item) > 0; }
bool ZQPropHelper::IsAlbumPackProp(Item item) { return std::ranges::count(AlbumPackPropsIds, item) > 0; }

namespace
{
// The whole text must be the number.
std::errc ParseInt(std::string_view text, int& number)
{
    // std::from_chars accepts a minus sign but no plus.
    if (text.starts_with('+')) text.remove_prefix(1);
    const char* end = text.data() + text.size();
    const auto [stop, error] = std::from_chars(text.data(), end, number);
    // For "12abc" from_chars succeeds and stops after 12; the leftover text makes it an error
    // here.
    return error == std::errc{} && stop != end ? std::errc::invalid_argument : error;
}

// False, with the reason logged, when this part of the piece is no int.
bool ParsePart(std::string_view part, std::string_view piece, int& number)
{
    const std::errc error = ParseInt(part, number);
    if (error == std::errc::result_out_of_range)
        ZQDebug::LogError(Format("道具配置数值溢出: {0}，{1}", piece, part));
    else if (error != std::errc{})
        ZQDebug::LogError(Format("道具配置解析失败: {0}，格式错误: {1}", piece, part));
    return error == std::errc{};
}

void AddPiece(std::string_view piece, Props& props)
{
    std::vector<std::string_view> parts = SplitList(piece, '_');
    // Empty parts vanish before the count is checked, so "109101_" reads like "109101".
    std::erase(parts, std::string_view());
    // The count stays 1 when the piece names only an item: "109121" is one, "109101_2" is two.
    int item = 0, count = 1;
    if (parts.empty())
        ZQDebug::LogError(Format("道具配置为空: {0}", piece));
    else if (parts.size() > 2)
        ZQDebug::LogError(Format("道具配置格式错误: {0}，格式应为 '道具ID_数量' 或 '道具ID'", piece));
    else if (ParsePart(parts[0], piece, item) && (parts.size() == 1 || ParsePart(parts[1], piece, count)))
    {
        // Zero and negative counts get a warning and add no entry.
        if (count > 0)
            props.Add(Props::Item{item}, count);
        else
            ZQDebug::LogWarning(Format("道具数量无效: {0}，数量必须大于0，已跳过", piece));
    }
}
} // namespace

Props ZQPropHelper::ParsePropsDictionary(std::string_view text)
{
    Props props;
    // Empty pieces are passed over without a log entry, so a trailing comma does no harm. Repeated
    // items add up: "109101_2,109101_3" gives five.
    for (const std::string_view piece : SplitList(text, ','))
        if (!piece.empty()) AddPiece(piece, props);
    return props;
}
