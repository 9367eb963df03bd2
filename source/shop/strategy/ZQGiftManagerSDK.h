#pragma once

#include "framework/core/ZQSingleton.h"
#include "player/LevelPlace.h"
#include "shop/strategy/ZQGiftConfig.h"
#include "shop/strategy/ZQRecordHelper.h"

// The offer strategy: which timed offers run, by the player's progress and by what they have paid lately. Callers pass
// both the progress and the time. Features mostly need only OfferStrategy.h.
class ZQGiftManagerSDK final : public ZQSingleton<ZQGiftManagerSDK>
{
public:
    using Type = Enum_ZQGiftConfig_t;
    using Gifts = std::vector<DGift>;
    static constexpr const char* ConfigAddress = "Assets/Duviriz/CD/ZQGiftConfig.json";
    static constexpr const char* RecordFileName = "/__pr.jdb";

    // Reads the rows and the record anew. Until then no offer runs, but payments are recorded in the current save.
    enum class Decisions { Silent, Logged };
    void Init(const std::string& json, DateTime date, Decisions decisions, std::string saveFile);

    // May start an offer, and save the record. A starter offer is also answered after its end.
    Gifts GetActiveGiftConfigList(LevelPlace progress, DateTime date, Type type);
    void ForgetWrongClock(); // in the record
    void PaySuccess(LevelPlace progress, int cents, int giftId, DateTime date);

    const ZQRecordHelper& GetRecordHelper(DateTime date) { return Record(date); }
    void ForgetRecord() { m_ZQRecordHelper.reset(); } // its file was replaced

private:
    struct Query
    {
        LevelPlace progress;
        DateTime date;
    };

    bool LoadJsonFromString(const std::string& json);
    const ZQGiftConfig* FindRow(int id) const;
    std::vector<const ZQGiftConfig*> UnlockedRows(Type type, LevelPlace progress) const;

    ZQRecordHelper& Record(DateTime date);
    ZQRecordHelper LoadData(DateTime date) const;
    void SaveData() const;
    std::string SaveFile() const;
    DateTime GetOrUpdateGiftShowDate(int id, DateTime date);

    Gifts StarterOffers(const Query& query);
    Gifts RemoveAdsOffers(const Query& query);

    // LimitedOffer.cpp
    Gifts LimitedOffer(const Query& query);
    Gifts NextLimitedOffer(const Query& query);
    Gifts StartLimitedOffer(const ZQGiftConfig& row, DateTime date);
    void RateTier(DateTime date);
    const ZQGiftConfig* GetGift_LimitedTimeOffer_Lv(const Query& query);
    void LogDecision(const std::string& text) const;

    bool m_DebugMode = false;
    std::vector<ZQGiftConfig> m_GiftConfigData; // in the file's order
    std::optional<ZQRecordHelper> m_ZQRecordHelper;
    std::string m_SaveFile;
};
