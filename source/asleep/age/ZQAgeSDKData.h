#pragma once

#include "engine/time/DateTime.h"

#include <cstdint>
#include <optional>
#include <string>

// What the age rules keep on the device: the verified identity and what was paid this month. It holds personal data, so
// only the file's owner may read it, and nothing of it is ever logged or sent to analytics.
struct ZQAgeSDKData
{
    std::string username, userid;
    int state = 0;                // of the verification; see ZQAgeSDK
    DateTime paydate;             // the first day of the month that `payamount` belongs to
    std::int64_t paydateLong = 0; // the same as it is stored, in seconds since 1970
    int payamount = 0;            // in fen

    void AfterLoad() { paydate = Year1970 + std::chrono::seconds(paydateLong); }
    void BeforeSave() { paydateLong = (paydate - Year1970) / std::chrono::seconds(1); }
    void ClearUserIdName() { username.clear(), userid.clear(), state = 0; }

    // Files in the game's data folder. A file that can't be read is logged, and gives none.
    static std::optional<ZQAgeSDKData> Load(const std::string& fileName);
    static void Save(const std::string& fileName, const ZQAgeSDKData& record);
};
