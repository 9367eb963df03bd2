#pragma once

#include "ui/tips/CommonIntroduceTips.h"

class ZQUILangText;

// How a season is played, on two cards.
class SeasonActivityActivityTips final : public CommonIntroduceTips
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_Season/map/Prefab/Tips.prefab";
    static Task<> ShowTips(); // until they are closed

    void Bind(Binder& b) override;
    void OnStart() override;

private:
    Ref<ZQUILangText> _descriptionText1, _descriptionText2;
    Ref<Node> m_decorating1, m_decorating2, m_racing1, m_racing2; // the cards' pictures
};
