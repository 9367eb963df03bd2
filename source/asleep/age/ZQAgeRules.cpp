// The rules of ZQAgeSDK: who plays, when, and for how much.

#include "asleep/age/ZQAgeSDK.h"
#include "engine/time/Clock.h"

namespace
{
using namespace std::chrono_literals;

constexpr auto PlayBegins = 20h, PlayEnds = 21h;

struct PayLimit
{
    int once, aMonth; // fen
};
// 5000 fen are 50 yuan for one payment and 20000 are 200 yuan a month, the same sums that notices
// 6 and 9 name.
constexpr PayLimit From8To16{5000, 20000}, From16To18{10000, 40000};

// Null for under 8, adults and unverified players alike, so a caller has to deal with those who
// may not pay before it reads null as "no limit".
const PayLimit* LimitOf(AgeState age)
{
    return age == AgeState::Age8To16 ? &From8To16 : age == AgeState::Age16To18 ? &From16To18 : nullptr;
}
} // namespace

// Without real names the age alone decides: 0 is unverified, 1 to 17 a minor, 18 and more an
// adult. Otherwise the card does, and a band that is neither unverified nor adult counts as a
// minor.
ZQAgeSDK::UserState ZQAgeSDK::GetUserStateInt() const
{
    if (!m_ZQAgeSDKParam.EnableRealName)
        return m_UserAge < 1 ? UserState::Unverified : m_UserAge < 18 ? UserState::Minor : UserState::Adult;
    const AgeState age = m_ZQIDCard ? m_ZQIDCard->AgeState() : AgeState::Unverified;
    return age == AgeState::Unverified ? UserState::Unverified
           : age == AgeState::Adult    ? UserState::Adult
                                       : UserState::Minor;
}

AgeState ZQAgeSDK::GetUserState() const
{
    if (!m_ZQAgeSDKParam.EnableRealName) return ZQIDCard::GetAgeState(m_UserAge);
    return m_ZQIDCard ? m_ZQIDCard->AgeState() : AgeState::Unverified;
}

// Real names need both a state that isn't 0 or a refusal and a card that passes its own check.
// Where they are switched off, everybody counts as verified.
bool ZQAgeSDK::IsValidate()
{
    constexpr int Refused = 2, RefusedByRegister = 2001;
    if (!m_ZQAgeSDKParam.EnableRealName) return true;
    const int state = m_userdata.state;
    return state != 0 && state != Refused && state != RefusedByRegister && m_ZQIDCard && m_ZQIDCard->Validate();
}

// ---- when

DateTime ZQAgeSDK::Now() const
{
    // The device's clock steps in when it is asked for, when there is no network time yet, or when
    // that time needs a new sync.
    const bool knowsTime = !m_ZQAgeSDKParam.UseLocalTime && m_NetTime && !m_NetTime->NeedSynNetTime();
    return knowsTime ? m_NetTime->NowNetTime() : Clock::LocalTime();
}

bool ZQAgeSDK::BetweenPM20To21(DateTime now) { return now.TimeOfDay() >= PlayBegins && now.TimeOfDay() <= PlayEnds; }

bool ZQAgeSDK::BetweenPM22ToAm8(DateTime now) { return now.TimeOfDay() > 22h || now.TimeOfDay() < 8h; }

// Adults may play at any hour, minors only on an IsHoliday18 day within the hour, unverified
// players not at all.
bool ZQAgeSDK::CheckPlayedTime() const
{
    const UserState user = GetUserStateInt();
    return user == UserState::Adult || (user == UserState::Minor && IsHoliday18(Now()) && BetweenPM20To21(Now()));
}

// 0 means that the player may not play now, which is how CanUserPlay reads it.
std::int64_t ZQAgeSDK::GetPlayLastSeconds(DateTime now) const
{
    const UserState user = GetUserStateInt();
    return user == UserState::Adult ? NoLimit : user == UserState::Minor ? GetPlayedLastSeconds18(now) : 0;
}

// At 20:45 on a permitted day 15 minutes are left, so the result is 900.
std::int64_t ZQAgeSDK::GetPlayedLastSeconds18(DateTime now)
{
    return IsHoliday18(now) && BetweenPM20To21(now) ? (PlayEnds - now.TimeOfDay()) / 1s : 0;
}

// An unverified player gets a date that never comes, since no waiting helps without verification.
DateTime ZQAgeSDK::GetNextLoginDateTime(DateTime now) const
{
    const UserState user = GetUserStateInt();
    if (user == UserState::Unverified) return DateTime(9999, 12, 31, 23, 59, 59);
    return user == UserState::Adult ? now : GetNextPlayTime18(now);
}

DateTime ZQAgeSDK::GetNextPlayTime18(DateTime now)
{
    // On a permitted day 18:00 gives 20:00 of the same day, and 20:30 gives 20:30, as max keeps
    // the later of the two.
    if (IsHoliday18(now) && now.TimeOfDay() < PlayEnds) return std::max(now, now.Date() + PlayBegins);
    // The search starts at the next midnight and relies on IsHoliday18 being true for some later
    // day.
    DateTime day = now.Date() + std::chrono::days(1);
    while (!IsHoliday18(day)) day = day + std::chrono::days(1);
    return day + PlayBegins;
}

// ---- for how much

bool ZQAgeSDK::IsBlocked() const
{
    // An age of 0, which stands for unknown, is blocked as well. With real names on, the card's
    // band decides instead.
    constexpr int MayNotPayUntil = 7;
    return !m_ZQAgeSDKParam.EnableRealName && m_UserAge <= MayNotPayUntil;
}

bool ZQAgeSDK::CanPay() const
{
    const AgeState age = m_ZQIDCard ? m_ZQIDCard->AgeState() : AgeState::Unverified;
    return !IsBlocked() && age != AgeState::Unverified && age != AgeState::Under8;
}

// The bound for a single payment, whatever was paid this month; GetNextCanPayAmount takes the
// month into account too.
int ZQAgeSDK::PayOnceAmount() const
{
    if (IsBlocked() || !m_ZQIDCard || m_ZQIDCard->AgeState() == AgeState::Under8) return 0;
    const PayLimit* limit = LimitOf(m_ZQIDCard->AgeState());
    return limit ? limit->once : NoLimit;
}

bool ZQAgeSDK::CanPayAmount(int amount)
{
    if (IsBlocked()) return false;
    const int most = GetNextCanPayAmount();
    // A negative value means no limit, so it has to be tested before the comparison, which would
    // refuse every ordinary amount.
    return most < 0 || amount <= most;
}

int ZQAgeSDK::GetNextCanPayAmount()
{
    if (IsBlocked() || !m_ZQIDCard || m_ZQIDCard->AgeState() == AgeState::Under8) return 0;
    const PayLimit* limit = LimitOf(m_ZQIDCard->AgeState());
    // For Age8To16 with 17000 paid, 3000 are left and that is the result. With 2000 paid, 18000
    // are left but one payment stops at 5000. An overdrawn month gives 0.
    return limit ? std::clamp(limit->aMonth - GetCurrentMonthPayAmount(), 0, limit->once) : static_cast<int>(NoLimit);
}

// Also 0 for players without a limit, such as adults, so 0 alone doesn't say that the month is
// used up.
int ZQAgeSDK::GetCurrentMonthLeftOverPayAmount()
{
    const PayLimit* limit = !IsBlocked() && m_ZQIDCard ? LimitOf(m_ZQIDCard->AgeState()) : nullptr;
    return limit ? std::max(0, limit->aMonth - GetCurrentMonthPayAmount()) : 0;
}

int ZQAgeSDK::GetCurrentMonthPayAmount()
{
    const bool knowsTime = m_ZQAgeSDKParam.UseLocalTime || !m_NetTime->NeedSynNetTime();
    // Leaves before RollMonth, so a mere question can't reset the total while the time isn't
    // known.
    if (IsBlocked() || !knowsTime) return 0;
    RollMonth();
    return m_userdata.payamount;
}

// A payment counts for the month in which it was made, also while only the device knows the time.
void ZQAgeSDK::Pay(int amount)
{
    // Must run before the addition. With 3000 recorded for May, a payment of 1000 in June starts
    // from 0 and leaves 1000; the other way round it would be wiped with May's sum.
    RollMonth();
    m_userdata.payamount += amount;
    SaveUserData();
}

void ZQAgeSDK::RollMonth()
{
    // Whole months are compared by their first moment, so any other month, even an earlier one,
    // starts a new total. Saving is left to the caller.
    const DateTime month = Now().MonthStart();
    if (m_userdata.paydate == month) return;
    m_userdata.paydate = month;
    m_userdata.payamount = 0;
}
