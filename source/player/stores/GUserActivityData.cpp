/*
 * Copies the gift file's text between the disk and a key of the activity store. Syncing goes from
 * file to store and accepts only text that looks like a filled object; restoring goes the other
 * way, and falls back to syncing when the store has nothing to give.
 */
#include "player/stores/GUserActivityData.h"

#include "engine/base/Format.h"
#include "engine/base/Trim.h"
#include "engine/system/Files.h"
#include "framework/core/ZQDebug.h"
#include "player/stores/ZQGameUserData.h"

namespace
{
constexpr const char* GiftKey = "_ZQGiftManagerSDK";

std::string GiftFile() { return ZQGameUserData::gamePersistentDataPath() + "/__pr.jdb"; }
} // namespace

void GUserActivityData::SyncZQGiftData()
{
    const std::string path = GiftFile();
    if (!Files::Exists(path)) return ZQDebug::Log("礼包数据文件不存在: " + path);
    const std::optional<std::string> text = Files::Read(path);
    if (!text) return ZQDebug::LogWarning("同步礼包数据失败: " + path);
    const std::string_view offers = Trim(*text);
    if (offers.empty()) return;
    // An empty object must not replace a copy that has content. Only the outer braces are checked,
    // not what is between them.
    if (offers == "{}" || !offers.starts_with('{') || !offers.ends_with('}'))
        return ZQDebug::LogWarning("礼包数据格式无效，跳过同步: " + std::string(offers.substr(0, 50)));
    if (GetDataBase().ReadString(GiftKey) == *text)
        return; // rewriting it would move its records, and look like a change
    // The text is stored untrimmed, as the comparison above expects; trimming served only the
    // checks.
    if (GetDataBase().WriteString(GiftKey, *text))
        ZQDebug::Log(Format("礼包数据已同步到活动数据库，长度:{0}", text->size()));
}

void GUserActivityData::RestoreZQGiftData()
{
    const std::string path = GiftFile(), copy = GetDataBase().ReadString(GiftKey);
    // Without a usable copy the local file stays as it is and becomes the copy.
    if (copy.empty() || copy == "{}")
    {
        if (!Files::Exists(path)) return ZQDebug::Log("云端和本地均无礼包数据");
        ZQDebug::Log("云端无礼包数据，保留本地数据并同步到云端");
        return SyncZQGiftData();
    }
    // From here the store's copy wins and replaces a local file.
    if (!Files::MakeFolder(ZQGameUserData::gamePersistentDataPath()) || !Files::Write(path, copy))
        return ZQDebug::LogWarning("恢复礼包数据失败: " + path);
    ZQDebug::Log(Format("礼包数据已从活动数据库恢复，长度:{0}", copy.size()));
}
