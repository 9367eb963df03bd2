#pragma once

#include "popups/PopupBase.h"

class Text;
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

private:
    void OnDataAssigned() override;
    void OnPlayBtnClicked();

    bool m_isTrailer = false;
    Ref<Node> _btnPlay, _timeRoot, _trailerNode;
    Ref<Text> _countDownText;
    Ref<ZQUILangText> _trailerDesText, _titleText;
};
