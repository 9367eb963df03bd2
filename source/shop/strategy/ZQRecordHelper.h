#pragma once

#include "engine/time/DateTime.h"

#include <optional>
#include <string>
#include <vector>

// The offer strategy's record of the player's payments, and of the offers that were shown: the file "__pr.jdb".
struct ZQRecordHelper
{
    struct ZQPayRecord
    {
        int amount = 0; // US cents
        DateTime datetime;
        int giftid = 0;
    };
    struct ZQGiftState
    {
        int giftid = 0;
        DateTime datetime; // when its current show began
    };
    std::vector<ZQPayRecord> pdata; // oldest first
    std::vector<ZQGiftState> giftstates;
    std::optional<DateTime> adday;         // from which the remove-ads offers count their days
    int gift20lv = 0;                      // the limited offer's tier; 0: not rated yet
    int gift20id = 0;                      // the current or the next limited offer
    std::optional<DateTime> gift20date;    // when the tier was set
    std::optional<DateTime> gift20buydate; // when a limited offer was last bought
    std::string gift20nextdate;            // nothing sets it; it is written back as it was read
    bool gift20needupdate = false;         // something else was bought, so the tier must be rated again

    // Drops payments that are a year older than `date`, and what can't be read. None when the text is no JSON object.
    static std::optional<ZQRecordHelper> Parse(const std::string& json, DateTime date);
    std::string ToJson() const;
    // A payment that a wrong clock has dated was made now; offers and pauses from then are dropped. False when there is none.
    bool ForgetWrongClock();

    int GetLast7DayPayAmount(DateTime date) const; // US cents
    DateTime GetGift20Date() const { return gift20date.value_or(LongAgo); }
    DateTime GetGift20BuyDate() const { return gift20buydate.value_or(LongAgo); }
    std::optional<DateTime> GetGiftShowDate(int id) const;
    void UpdateGiftShowDate(int id, DateTime date);

private:
    static constexpr DateTime LongAgo{2022, 1, 1};
};
