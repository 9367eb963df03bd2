#pragma once

#include "config/Enum_CD2_1_Guide_gt.h"
#include "map/floats/RemotePackFloatItem.h"

// The album's icon at the map's edge. It announces the album, opens it, and says when it is over.
class AlbumCollectionFloatItem final : public RemotePackFloatItem
{
public:
    void Bind(Binder& b) override;
    void UpdateItem(PopupDataConfig& config) override;
    void OnButtonClicked() override { OpenOnceDownloaded(); } // also when the album is over
    void UpdateReddot() const;                                // there are new cards

    bool NeedGuide() override;
    Task<> ShowGuide() override { return Teach(Enum_CD2_1_Guide_gt::AlbumIcon); }

private:
    void OnItemClicked() override;
    void OnCheckResourceSucceed() override;
    void UpdateView() const;
    static void SayItIsOver();

    Ref<Node> m_finishText, m_startText, m_trailerText;
};
