#pragma once

#include "events/ladders/voyage/Voyage.h"
#include "framework/core/ZQDebug.h"
#include "popups/PopupBase.h"
#include "ui/tips/CommonIntroduceTips.h"

class Image;
class Text;

// The invitation to a ladder. Play leads to its map.
class VoyagePopup : public PopupBase
{
public:
    void Bind(Binder& b) override;
    void OnStart() override;

protected:
    explicit VoyagePopup(Voyage& voyage) : m_voyage(voyage) {}

private:
    void OnDataAssigned() override;
    void OnPlayBtnClicked();

    Voyage& m_voyage;
    Ref<Text> _countDownText;
};

// All prizes of a run are handed out. The player goes back to the world map.
class VoyageCompletePopup : public ZQ47UIDialog
{
public:
    struct Data
    {
        Action<> completeCallback; // also when the popup can't be shown
    } data;
    static Data Sample() { return {}; }

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnShow() override;
    bool OnEscapePressed() override;

protected:
    template <class Popup>
    static Task<> ShowOnce(Action<> completeCallback)
    {
        if (ZQUIDialogManager::GetDialog<Popup>()) co_return completeCallback();
        const auto popup =
            co_await ZQUIDialogManager::ShowDialog<Popup>({completeCallback}, ZQUIDialogManager::WhenBusy::WaitForTurn);
        if (popup) co_return;
        ZQDebug::LogError(std::string("资源加载失败=====>") + Popup::Prefab);
        completeCallback();
    }

private:
    void OnGetBtnClicked() { OnClose(data.completeCallback); }
};
