#include "asleep/age/ZQIDCard.h"

#include "engine/time/Clock.h"

namespace
{
constexpr int VERIFY_CODE_WEIGHT[] = {7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2};
constexpr std::string_view VERIFY_CODE = "10X98765432"; // by the weighted sum, modulo 11
constexpr std::size_t BirthDateAt = 6, BirthDateLength = 8, GenderAt = 16;

constexpr std::pair<std::string_view, std::string_view> Provinces[] = {
    {"11", "北京"},   {"12", "天津"}, {"13", "河北"}, {"14", "山西"}, {"15", "内蒙古"}, {"21", "辽宁"}, {"22", "吉林"},
    {"23", "黑龙江"}, {"31", "上海"}, {"32", "江苏"}, {"33", "浙江"}, {"34", "安徽"},   {"35", "福建"}, {"36", "江西"},
    {"37", "山东"},   {"41", "河南"}, {"42", "湖北"}, {"43", "湖南"}, {"44", "广东"},   {"45", "广西"}, {"46", "海南"},
    {"50", "重庆"},   {"51", "四川"}, {"52", "贵州"}, {"53", "云南"}, {"54", "西藏"},   {"61", "陕西"}, {"62", "甘肃"},
    {"63", "青海"},   {"64", "宁夏"}, {"65", "新疆"}, {"71", "台湾"}, {"81", "香港"},   {"82", "澳门"}, {"91", "国外"}};

bool IsDigit(char character) { return character >= '0' && character <= '9'; }
} // namespace

void ZQIDCard::SetCardId(const std::string& cardNumber)
{
    CheckIDCardRule(cardNumber);
    Validate();
}

void ZQIDCard::CheckIDCardRule(const std::string& cardNumber)
{
    m_CardID = cardNumber;
    m_validateResult.reset();
}

bool ZQIDCard::Validate()
{
    if (!m_validateResult) m_validateResult = IsValid();
    return *m_validateResult;
}

bool ZQIDCard::IsValid() const
{
    if (m_CardID.size() != NEW_CARD_NUMBER_LENGTH) return false;
    const std::string_view digits = std::string_view(m_CardID).substr(0, std::size(VERIFY_CODE_WEIGHT));
    const char last = m_CardID.back() == 'x' ? 'X' : m_CardID.back();
    if (!std::ranges::all_of(digits, IsDigit) || last != CalculateVerifyCode(digits)) return false;
    const std::optional<DateTime> birthDate = GetBirthDate();
    return birthDate && *birthDate < Clock::LocalTime() && *birthDate > MIN_BIRTH_DATE;
}

char ZQIDCard::CalculateVerifyCode(std::string_view characters)
{
    int sum = 0;
    for (std::size_t i = 0; i < std::size(VERIFY_CODE_WEIGHT); i++)
        sum += (characters[i] - '0') * VERIFY_CODE_WEIGHT[i];
    return VERIFY_CODE[sum % VERIFY_CODE.size()];
}

std::optional<DateTime> ZQIDCard::GetBirthDate() const
{
    if (m_CardID.size() < BirthDateAt + BirthDateLength) return std::nullopt;
    return DateTime::Parse(m_CardID.substr(BirthDateAt, BirthDateLength), BIRTH_DATE_FORMAT);
}

int ZQIDCard::GetAge() const { return GetBirthDate() ? GetAge(*GetBirthDate()) : 0; }

int ZQIDCard::GetAge(DateTime birthDate)
{
    const DateTime today = Clock::LocalTime();
    const auto dayOfYear = [](DateTime date) { return std::pair(date.Month(), date.Day()); };
    const int years = today.Year() - birthDate.Year() - (dayOfYear(today) < dayOfYear(birthDate) ? 1 : 0);
    return std::max(0, years);
}

::AgeState ZQIDCard::AgeState() const { return m_validateResult ? GetAgeState(GetAge()) : ::AgeState::Unverified; }

::AgeState ZQIDCard::GetAgeState(int age)
{
    if (age <= 0) return ::AgeState::Unverified;
    if (age < 8) return ::AgeState::Under8;
    if (age < 16) return ::AgeState::Age8To16;
    return age < 18 ? ::AgeState::Age16To18 : ::AgeState::Adult;
}

int ZQIDCard::GetGenderCode() const { return m_CardID.size() > GenderAt ? m_CardID[GenderAt] % 2 : 0; }

std::string_view ZQIDCard::getAddressCode() const { return GetAreaCode(std::string_view(m_CardID).substr(0, 2)); }

std::string_view ZQIDCard::GetAreaCode(std::string_view number)
{
    const auto found = std::ranges::find(Provinces, number, &std::pair<std::string_view, std::string_view>::first);
    return found == std::end(Provinces) ? "" : found->second;
}
