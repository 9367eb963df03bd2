/*
 * Keeps the album's state as text and numbers in the live events' store, with the opened album's
 * name in front of most keys. The player's cards are parsed from one string on first use and held
 * in a cached list; changes go to that list, which is then written back whole. Whether every set
 * is full is cached too, so a change to the cards must drop that answer before anyone asks again.
 * Opening an album stores its name, and the final reset removes it.
 */
#include "events/collection/album/AlbumCollectionManager.h"

#include "engine/base/Format.h"
#include "engine/scene/FieldValue.h"
#include "events/collection/album/AlbumCollectionKeys.h"
#include "events/collection/album/giftbag/AlbumGiftBag.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/util/ZQStringExtensions.h"
#include "popups/schedule/PopupManager.h"

using namespace AlbumCollectionKeys;

ZQKVDataBase& AlbumCollectionManager::ActivityDataBase() { return Store(); }

// Builds the key from whatever album is open at the moment of the call, so the same key name leads
// to other data once the opened name changes.
std::string AlbumCollectionManager::GetKey(std::string_view keyName) const
{
    return Format("{0}_{1}", CurrentActivityName(), keyName);
}

// ---- which album

std::string AlbumCollectionManager::CurrentActivityName() const { return Store().ReadString(OpenedAlbum); }

void AlbumCollectionManager::SetOpenedAlbumActivityName(const std::string& activityName) const
{
    Store().WriteString(OpenedAlbum, activityName);
}

bool AlbumCollectionManager::OpenAlbum(const std::string& activityName) const
{
    // Replacing the name of an open album would cut GetKey off from its cards, stars and phase.
    if (IsAlbumOpened()) return false;
    SetOpenedAlbumActivityName(activityName);
    AddPack(FreePack, 1);
    return true;
}

int AlbumCollectionManager::GetActivityIndex(std::string_view activityName)
{
    // Positions count from 1 so that 0 can mean an unknown name: Spring gives 1, Summer 2.
    const auto found = std::ranges::find(Albums::All, activityName, &AlbumInfo::name);
    return found == Albums::All.end() ? 0 : static_cast<int>(found - Albums::All.begin()) + 1;
}

// An album that only a later version knows has the second one's words.
const AlbumInfo& AlbumCollectionManager::GetAlbumInfo(std::string_view activityName)
{
    const int index = GetActivityIndex(activityName);
    return Albums::All[index == 0 ? 1 : index - 1];
}

// The default of 1 puts a newly opened album in its first phase without anything being written.
int AlbumCollectionManager::GetCurrentAlbumId() const { return Store().ReadInt(GetKey(AlbumId), 1); }
void AlbumCollectionManager::SetCurrentAlbumId(int albumId) const { Store().WriteInt(GetKey(AlbumId), albumId); }

PopupDataConfig* AlbumCollectionManager::ScheduleRow() const
{
    return IsAlbumOpened() ? PopupManager::Instance().GetPopupDataConfigByResourceName(CurrentActivityName()) : nullptr;
}

bool AlbumCollectionManager::IsAlbumActivityAvailable() const
{
    PopupDataConfig* row = ScheduleRow();
    // A full album counts as unavailable even while its schedule still runs. Once the second phase
    // has emptied the cards, it is available again.
    return row && !IsAllSetsComplete() && row->IsAvailable();
}

bool AlbumCollectionManager::IsLevelTrailerMode() const
{
    PopupDataConfig* row = PopupManager::Instance().GetPopupDataConfigByResourceName(Trailer);
    return row && row->IsAvailable();
}

std::string AlbumCollectionManager::GetActiveAlbumNameIgnoreLevel() const
{
    // The trailer's row also contains this text and has to be skipped by name. The gift bag's row,
    // "AlbumCollectionPack", has no underscore there and doesn't match. The first available row
    // wins.
    for (PopupDataConfig* row : PopupManager::Instance().GetPopupDataConfigByResourceNameSubString("AlbumCollection_"))
        if (row->resourceName != Trailer && row->IsAvailable({.ignoreAvailableLevel = true})) return row->resourceName;
    return "";
}

// ---- cards and sets

const std::vector<PlayerCardData>& AlbumCollectionManager::PlayerCards() const
{
    if (m_playerCards) return *m_playerCards;
    std::vector<PlayerCardData>& cards = m_playerCards.emplace();
    const std::string saved = Store().ReadString(GetKey(AlbumCollectionKeys::Cards));
    // An entry "12|3|1" is card 12, three copies, not yet seen. An entry with fewer than three
    // numbers is skipped, and numbers after the third are ignored.
    for (const std::string_view entry : SplitList(saved, ';'))
        if (const std::vector<int> parts = ZQStringExtensions::SplitToIntList(entry, '|'); parts.size() >= 3)
            cards.push_back({.CardId = parts[0], .Count = parts[1], .IsNew = parts[2] == 1});
    return cards;
}

// Reads nothing itself: it drops both caches, and the next question about cards parses the store
// again. Pointers and references into the old list are invalid afterwards.
void AlbumCollectionManager::LoadPlayerData()
{
    m_playerCards.reset();
    InvalidateAllSetsCompleteCache();
}

void AlbumCollectionManager::SaveCardsData()
{
    std::string text;
    for (const PlayerCardData& card : PlayerCards())
        text += (text.empty() ? "" : ";") + Format("{0}|{1}|{2}", card.CardId, card.Count, card.IsNew ? 1 : 0);
    Store().WriteString(GetKey(AlbumCollectionKeys::Cards), text);
}

void AlbumCollectionManager::ClearCardData()
{
    Store().Delete(GetKey(AlbumCollectionKeys::Cards));
    // The cached list has to go as well, or the next save would write the deleted cards back.
    LoadPlayerData();
}

PlayerCardData* AlbumCollectionManager::FindCard(int cardId)
{
    // Called only to fill m_playerCards, which the next line dereferences. The pointer returned
    // holds until the list grows or is dropped.
    PlayerCards();
    const auto card = std::ranges::find(*m_playerCards, cardId, &PlayerCardData::CardId);
    return card == m_playerCards->end() ? nullptr : &*card;
}

int AlbumCollectionManager::GetCardCount(int cardId) const
{
    const auto card = std::ranges::find(PlayerCards(), cardId, &PlayerCardData::CardId);
    return card == PlayerCards().end() ? 0 : card->Count;
}

void AlbumCollectionManager::AddCard(int cardId, int count)
{
    if (PlayerCardData* card = FindCard(cardId))
        card->Count += count;
    else
    {
        // FindCard has already loaded the list, so it can be appended to here. Only a card new to
        // the player lights the icon's red dot; further copies just raise the count.
        m_playerCards->push_back({.CardId = cardId, .Count = count, .IsNew = true});
        SetNeedShowFloatReddot(true);
    }
    SaveCardsData();
    // Must come before the question below, which would otherwise get the answer from before this
    // card. Listeners of the event thus find the card saved and the album full.
    InvalidateAllSetsCompleteCache();
    if (IsAllSetsComplete()) ZQEventDispatcher::DoEventAction(AlbumCollectionCompleteDelegate);
}

// Counts different cards, not copies: three of one card and one of another in a set of nine give 2
// of 9. An unknown set gives 0 of 0.
AlbumCollectionManager::Progress AlbumCollectionManager::GetSetProgress(int setId) const
{
    const Cards& cards = GetCardConfigs(setId);
    const auto isOwned = [this](const AlbumCardConfig* card) { return GetCardCount(card->id) > 0; };
    return {.owned = static_cast<int>(std::ranges::count_if(cards, isOwned)), .total = static_cast<int>(cards.size())};
}

AlbumCollectionManager::Progress AlbumCollectionManager::GetAlbumProgress() const
{
    Progress sum;
    for (const AlbumSetConfig* set : SetConfigs())
    {
        const Progress progress = GetSetProgress(set->id);
        sum.owned += progress.owned;
        sum.total += progress.total;
    }
    return sum;
}

bool AlbumCollectionManager::IsSetComplete(int setId) const
{
    const Progress progress = GetSetProgress(setId);
    // A set without cards would have 0 of 0 and must not pass as full. The check of the row lets
    // IsSetRewardDue and ClaimSet dereference GetSetConfig once this returned true.
    return GetSetConfig(setId) && progress.total > 0 && progress.owned == progress.total;
}

bool AlbumCollectionManager::IsAllSetsComplete() const
{
    if (!m_isAllSetsComplete)
        m_isAllSetsComplete =
            std::ranges::all_of(SetConfigs(), [this](const AlbumSetConfig* set) { return IsSetComplete(set->id); });
    return *m_isAllSetsComplete;
}

bool AlbumCollectionManager::IsSetRewardDue(int setId) const
{
    return IsSetComplete(setId) && !GetSetConfig(setId)->IsRewardObtained();
}

std::vector<int> AlbumCollectionManager::GetCompletedUnclaimedSetIds() const
{
    std::vector<int> ids;
    for (const AlbumSetConfig* set : SetConfigs())
        if (IsSetRewardDue(set->id)) ids.push_back(set->id);
    return ids;
}

bool AlbumCollectionManager::IsAlbumToBeFinished() const
{
    // True from the first full album until the second phase empties the cards, then again from the
    // second full album until ClaimAlbum marks phase 2.
    return IsAllSetsComplete() && !IsAlbumCollectionComplete(SecondPhase);
}

bool AlbumCollectionManager::HasNewCardInSet(int setId) const
{
    return std::ranges::any_of(
        PlayerCards(), [&](const PlayerCardData& card) { return card.IsNew && GetCardConfig(setId, card.CardId); });
}

void AlbumCollectionManager::SetSetCardsNotNew(int setId)
{
    // Saves a write when nothing changes, and also loads m_playerCards for the loop below.
    if (!HasNewCardInSet(setId)) return;
    for (PlayerCardData& card : *m_playerCards)
        if (GetCardConfig(setId, card.CardId)) card.IsNew = false;
    SaveCardsData();
}

// ---- stars

int AlbumCollectionManager::GetStarCount() const { return Store().ReadInt(GetKey(Stars)); }
void AlbumCollectionManager::AddStars(int count) const { Store().WriteInt(GetKey(Stars), GetStarCount() + count); }

bool AlbumCollectionManager::ConsumeStars(int count) const
{
    // The balance is checked before anything is written, so a refused purchase leaves it
    // untouched. With 50 stars, a price of 50 passes and leaves 0.
    if (GetStarCount() < count) return false;
    AddStars(-count);
    return true;
}

// ---- reminders of the end, red dots, and what the screens showed last

bool AlbumCollectionManager::NeedPopActivityEndTips() const
{
    PopupDataConfig* row = ScheduleRow();
    if (!row || !row->IsAvailable()) return false; // asking also sets a new album's count-down
    const std::int64_t secondsLeft = row->GetLeftCountDownTime();
    // The limits go from short to long, and the first that fits decides alone. With two days left,
    // the one-day limit fails and the three-day key is asked; the seven-day reminder is no longer
    // considered, even if it was never shown.
    for (const auto& [days, key] : {std::pair(1, Tips1Day), {3, Tips3Day}, {7, Tips7Day}})
        if (secondsLeft < days * ZQTimeSystem::SecondsPerDay) return !IsActivityEndTipsShowed(key);
    return false;
}

bool AlbumCollectionManager::IsActivityEndTipsShowed(const char* key) const { return Store().ReadBool(GetKey(key)); }
void AlbumCollectionManager::SetActivityEndTipsShowed(const char* key) const { Store().WriteBool(GetKey(key), true); }

bool AlbumCollectionManager::NeedShowFloatReddot() const { return Store().ReadBool(GetKey(FloatReddot)); }
void AlbumCollectionManager::SetNeedShowFloatReddot(bool needShow) const
{
    Store().WriteBool(GetKey(FloatReddot), needShow);
}

float AlbumCollectionManager::GetLastAlbumProgress() const
{
    return Store().ReadFloat(GetKey(AlbumCollectionKeys::Progress));
}
void AlbumCollectionManager::SetLastAlbumProgress(float progress) const
{
    Store().WriteFloat(GetKey(AlbumCollectionKeys::Progress), progress);
}

float AlbumCollectionManager::GetLastSetProgress(int setId) const
{
    return Store().ReadFloat(GetKey(SetProgress) + std::to_string(setId));
}
void AlbumCollectionManager::SetLastSetProgress(int setId, float progress) const
{
    Store().WriteFloat(GetKey(SetProgress) + std::to_string(setId), progress);
}

// ---- resets

void AlbumCollectionManager::ResetAllData()
{
    // Runs before the gift bag is settled, so that it can't take away packs which the settling
    // grants.
    ClearUserPack();
    TheGiftBag().SettleUnseen(); // whoever has paid for a bag gets all of it, also its card packs
    for (const char* key :
         {AlbumCollectionKeys::Cards, Stars, AlbumId, AlbumCollectionKeys::Progress, Tips1Day, Tips3Day, Tips7Day})
        Store().Delete(GetKey(key));
    // These keys end in a phase or a set's id, such as "KEY_ALBUM_COMPLETE2", so they are removed
    // by their common beginning.
    for (const char* prefix : {Complete, SetProgress}) Store().DeleteAll(GetKey(prefix));
    // The marks of claimed sets are shared by all albums; left in place, they would make the next
    // album's sets look paid.
    for (const AlbumSetConfig* set : SetConfigs()) set->ResetRewardStatus();
    Store().Delete(OpenedAlbum); // last, because it is part of the other keys
    LoadPlayerData();
}

void AlbumCollectionManager::ResetPhaseData()
{
    ClearUserPack();
    // Also drops both caches, so the album no longer counts as full.
    ClearCardData();
    Store().Delete(GetKey(AlbumCollectionKeys::Progress));
    Store().DeleteAll(GetKey(SetProgress));
    // Lets each set pay its reward once more in the new phase.
    for (const AlbumSetConfig* set : SetConfigs()) set->ResetRewardStatus();
}
