// How the schedule's rows of the album behave: the albums themselves, their announcement, and the gift bag.

#include "engine/base/Format.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/album/giftbag/AlbumCollectionGiftPackPopup.h"
#include "events/collection/album/giftbag/AlbumGiftBag.h"
#include "events/collection/album/pages/AlbumCollectionLevelTrailerPopup.h"
#include "events/collection/album/pages/AlbumCollectionPopup.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"

namespace
{
// PrefabOf("AlbumCollection_Spring", "MainPopup") gives
// "Assets/Duviriz/Act_AlbumCollection/map/Prefab/AlbumCollection_Spring/MainPopup", so a
// template's folder must carry the exact name of its album.
std::string PrefabOf(std::string_view album, std::string_view screen)
{
    return Format("Assets/Duviriz/Act_AlbumCollection/map/Prefab/{0}/{1}", album, screen);
}
// The id at the end comes from the manager and not from the name passed in, so the icon can change
// while the row stays the same.
std::string IconOf(std::string_view album)
{
    return Format("Assets/Duviriz/UI_Float/Prefab/items/{0}_{1}", album, TheAlbum().GetCurrentAlbumId());
}

// One policy serves the rows of all albums. Where it matters which album a row stands for,
// IsOpened compares the row with the album that the player has opened.
struct ZQAlbumCollectionPopupPolicy final : ZQPopupPolicyBase
{
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override
    {
        // An album added to Albums::All is registered here with no further change to this policy.
        for (const AlbumInfo& album : Albums::All) registry.Register(album.name, this);
    }
    bool CanShowPopup(Row& row) const override
    {
        // While no album is opened, a row may pop up to start one. After that only the opened
        // album's own row may, and only when the manager asks for the notice about its end.
        return !TheAlbum().IsAlbumOpened() || (IsOpened(row) && TheAlbum().NeedPopActivityEndTips());
    }
    // The cards of an earlier year, whose album the player never saw end.
    void OnRefresh(Row& row) const override
    {
        // The check protects the opened album: a refresh of the Summer row while Spring is opened
        // must not wipe the cards of Spring.
        if (IsOpened(row)) TheAlbum().ResetAllData();
    }
    void OnFinishedStateReset(Row& row) const override { OnRefresh(row); }
    bool CanShowFloat(Row&) const override { return TheAlbum().IsAlbumOpened(); }
    bool CanShowExpiredFloat(Row& row) const override { return IsOpened(row); }
    bool HasSomethingToLose(Row& row) const override { return IsOpened(row); }
    Task<OpenedPopup> CreatePopup(Row&, std::string path, bool) const override
    {
        return OpenDialog<AlbumCollectionPopup>(std::move(path));
    }
    std::optional<std::string> GetPopupResourcePath(Row& row) const override
    {
        return PrefabOf(row.resourceName, "MainPopup");
    }
    std::optional<std::string> GetFloatResourcePath(Row& row) const override { return IconOf(row.resourceName); }

private:
    static bool IsOpened(const Row& row) { return TheAlbum().CurrentActivityName() == row.resourceName; }
};

struct ZQAlbumCollectionTrailerPopupPolicy final : ZQPopupPolicyBase
{
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override
    {
        registry.Register(AlbumCollectionManager::Trailer, this);
    }
    bool CanShowPopup(Row&) const override { return !Announced().empty(); }
    bool CanShowFloat(Row&) const override { return !Announced().empty(); }
    Task<OpenedPopup> CreatePopup(Row&, std::string path, bool) const override
    {
        return OpenDialog<AlbumCollectionLevelTrailerPopup>(std::move(path));
    }
    std::optional<std::string> GetPopupResourcePath(Row&) const override
    {
        return PrefabOf(Announced(), "LevelTrailer");
    }
    std::optional<std::string> GetFloatResourcePath(Row&) const override { return IconOf(Announced()); }

private:
    // An empty name means that nothing is announced. The popup and the float both stay hidden
    // then, since a path built from it would lack the album's name.
    static std::string Announced() { return TheAlbum().GetActiveAlbumNameIgnoreLevel(); }
};

struct ZQAlbumCollectionPackPopupPolicy final : ZQPopupPolicyBase
{
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override
    {
        registry.Register(AlbumCollectionManager::GiftBagRow, this);
    }
    bool CanShowPopup(Row&) const override { return TheAlbum().HasMoreToCollect() && !TheGiftBag().NeedHideGiftBag(); }
    bool CanShowFloat(Row& row) const override
    {
        // This comes before the call to IsAvailable, so a full album returns without setting off a
        // refresh from here.
        if (!TheAlbum().HasMoreToCollect()) return false;
        (void)row.IsAvailable(); // a refresh that is due offers the next bag
        // Has to be asked after the refresh, which may reset the purchase through OnRefresh. Asked
        // earlier, it would answer for the previous bag.
        return !TheGiftBag().NeedHideGiftBag();
    }
    std::optional<bool> CheckActivityDate(Row&) const override
    {
        // The bag depends on its album: without an available album row the answer is false.
        // Otherwise the policy gives no verdict of its own, and it never answers true.
        PopupDataConfig* album = TheAlbum().ScheduleRow();
        return album && album->IsAvailable() ? std::nullopt : std::optional(false);
    }
    std::optional<int> GetCountDownHours(Row& row) const override { return HoursToNextBag(row); }
    // A bag that still owes something keeps its purchase.
    void OnRefresh(Row&) const override
    {
        // Resetting the purchase while a reward is unclaimed would lose what the settlement still
        // has to pay out.
        if (!TheGiftBag().ExsitNotObtainedGiftBagReward()) TheGiftBag().ResetPurchaseData();
    }
    Task<OpenedPopup> CreatePopup(Row&, std::string path, bool) const override
    {
        return OpenDialog<AlbumCollectionGiftPackPopup>(std::move(path));
    }
    std::optional<std::string> GetPopupResourcePath(Row&) const override
    {
        // The bag has a single row for all albums, so the folder comes from the current album and
        // not from the row. The float below is one prefab that the albums share.
        return PrefabOf(TheAlbum().CurrentActivityName(), "GiftPack");
    }
    std::optional<std::string> GetFloatResourcePath(Row&) const override
    {
        return "Assets/Duviriz/Act_AlbumCollection/map/Prefab/GiftBagFloatItem";
    }

private:
    // The bags change on Wednesdays and Saturdays, and none outlasts its album.
    static int HoursToNextBag(Row& row)
    {
        constexpr int Wednesday = 3, Saturday = 6;
        // Zero stands for a countdown that has not started; today is then taken as the first day.
        const std::int64_t started = row.GetCountDownStartTime();
        // Cut to midnight, so the hours count from the beginning of the first day and not from the
        // moment the bag appeared.
        const DateTime first =
            (started == 0 ? ZQTimeSystem::GetCurrentDateTime() : ZQTimeSystem::DateTimeOf(started)).Date();
        // The search begins a day later, so a bag that starts on a change day lasts until the next
        // one. Started on a Wednesday it gets 72 hours, on a Thursday 48, on a Saturday 96.
        DateTime next = first + std::chrono::days(1);
        while (next.DayOfWeek() != Wednesday && next.DayOfWeek() != Saturday) next = next + std::chrono::days(1);
        // An album that ends earlier cuts the bag short: started on a Wednesday, with the album
        // expiring at midnight as Friday begins, it gets 48 hours instead of 72.
        if (PopupDataConfig* album = TheAlbum().ScheduleRow()) next = std::min(next, album->GetExpireDateTime());
        return static_cast<int>((next - first) / std::chrono::hours(1));
    }
};
} // namespace

PLUG_IN(AlbumPolicies)
{
    AddPopupPolicy<ZQAlbumCollectionPopupPolicy>();
    AddPopupPolicy<ZQAlbumCollectionTrailerPopupPolicy>();
    AddPopupPolicy<ZQAlbumCollectionPackPopupPolicy>();
}
