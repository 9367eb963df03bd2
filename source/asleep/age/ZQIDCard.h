#pragma once

#include "engine/time/DateTime.h"

#include <optional>
#include <string>
#include <string_view>

enum class AgeState { Unverified = 0, Adult = 1, Age16To18 = 2, Age8To16 = 3, Under8 = 4 };

// A Chinese resident identity number of 18 characters (GB 11643-1999): province, birth date, gender, and a check character.
class ZQIDCard
{
public:
    static constexpr const char* BIRTH_DATE_FORMAT = "yyyyMMdd";
    static constexpr DateTime MIN_BIRTH_DATE{1900, 1, 1};
    static constexpr std::size_t NEW_CARD_NUMBER_LENGTH = 18;

    const std::string& CardId() const { return m_CardID; }
    void SetCardId(const std::string& cardNumber); // and validates it
    const std::string& UserName() const { return m_UserName; }
    void SetUserName(const std::string& name) { m_UserName = name; }

    void CheckIDCardRule(const std::string& cardNumber); // stores it; the next Validate checks it
    bool Validate();                                     // the first answer holds until the number changes

    std::optional<DateTime> GetBirthDate() const;
    int GetAge() const;
    static int GetAge(DateTime birthDate); // today
    ::AgeState AgeState() const;           // of a number that has been validated
    static ::AgeState GetAgeState(int age);

    int GetGenderCode() const; // 1 for men, 0 for women
    bool IsMale() const { return GetGenderCode() == 1; }
    bool IsFemale() const { return GetGenderCode() == 0; }
    std::string_view getAddressCode() const; // the province's name; empty if there is none

    static char CalculateVerifyCode(std::string_view characters); // of the first 17

private:
    static std::string_view GetAreaCode(std::string_view number);
    bool IsValid() const;

    std::string m_CardID, m_UserName;
    std::optional<bool> m_validateResult;
};
