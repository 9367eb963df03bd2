#pragma once

#include "framework/core/SingleTon.h"
#include "player/profile/CDRN.h"

#include <span>
#include <vector>

// Hands out random names from four lists: for players or opponents, in Chinese or in any other language. The table is read
// on first use.
class ZQRandomName final : public SingleTon<ZQRandomName>
{
public:
    using List = std::vector<CDRN>;

    void Init() override;
    void Init(std::string_view data); // from this JSON text; if it is broken, the lists stay as they are
    void ParseDataList(std::span<const CDRN> ds);

    const List& CN_User() const { return m_List_CN_User; }
    const List& EN_User() const { return m_List_EN_User; }

    // Null when the list is empty.
    const CDRN* GetRandom_User_CN() const { return GetRandomCDRN(m_List_CN_User); }
    const CDRN* GetRandom_User() const { return GetRandomCDRN(m_List_EN_User); }
    static const CDRN* GetRandomCDRN(const List& list);

    // asleep
    const List& CN_AI() const { return m_List_CN_AI; }
    const List& EN_AI() const { return m_List_EN_AI; }
    List GetRandom_AI_CN(int count) const { return GetRandomList(count, m_List_CN_AI); }
    List GetRandom_AI(int count) const { return GetRandomList(count, m_List_EN_AI); }
    // All different while `count` is smaller than the list; none from an empty list.
    static List GetRandomList(int count, const List& sourceList);

private:
    List m_List_CN_AI, m_List_CN_User, m_List_EN_AI, m_List_EN_User;
};
