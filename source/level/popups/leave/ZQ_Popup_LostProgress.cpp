#include "level/popups/leave/ZQ_Popup_LostProgress.h"

REGISTER_DIALOG(ZQ_Popup_LostProgress);

Task<> ZQ_Popup_LostProgress::Show(std::string panel)
{
    co_await ZQUIDialogManager::ShowDialog<ZQ_Popup_LostProgress>({std::move(panel)});
}

Task<> ZQ_Popup_LostProgress::OnLoadRes(bool resume)
{
    if (!resume) co_await m_loss->ShowProgress(data.panel);
}
