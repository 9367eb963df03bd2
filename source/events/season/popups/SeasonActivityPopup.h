#pragma once

#include "framework/time/ZQTimeSystem.h"
#include "popups/PopupBase.h"

class ZQUILangText;

// Invites to the season's map. Before the player has reached the season's level, it only announces it.
class SeasonActivityPopup final : public PopupBase
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_Season/map/Prefab/Season_VelkoFair/MainPopup.prefab";
    static Task<> SetStage();
    static PopupDataConfig* SampleRow() { return RowNamed("Season_VelkoFair"); }

    // Outside the automatic queue: the popup of a season's row, or of the trailer's.
    static Task<> Show(const PopupDataConfig& row);

    void Bind(Binder& b) override;
    void OnStart() override;
    void OnClosed() override;

private:
    void OnDataAssigned() override;
    void OnPlayBtnClicked();

    bool m_isTrailer = false;
    Countdown m_countdown;
    Ref<Node> _btnPlay, _timeRoot, _trailerNode;
    Ref<Text> _countDownText;
    Ref<ZQUILangText> _trailerDesText, _titleText;
};
