/*
 * Turns the key counts of the current world into one of two offers, a way to the world chooser or
 * a lead to the next key. Show reads the counts once, so an open dialog doesn't follow later
 * changes.
 */
#include "map/unlock/WorldUnlockDialog.h"

#include "engine/ui/Text.h"
#include "map/chooser/WorldChoosePage.h"
#include "map/progress/MapDataManager.h"
#include "map/unlock/KeyCount.h"

REGISTER_DIALOG(WorldUnlockDialog);

Task<> WorldUnlockDialog::Show()
{
    // Without a current world no dialog opens and the task simply completes.
    if (const MapWorldConfig* world = MapDataManager::Instance().CurrentMapWorldConfig())
        co_await ZQUIDialogManager::ShowUntilClosed<WorldUnlockDialog>(
            {world->GetCurrentKeyCount(), world->GetTotalKeyCount()});
}

void WorldUnlockDialog::Bind(Binder& b)
{
    b.Node("Bg/btn_collect", m_btnCollect);
    b.Node("Bg/btn_unlock", m_btnEnter);
    b.Node("Bg/btn_collect/key_number", m_keyNumberText);
    b.Button("Bg/btn_collect", this, &WorldUnlockDialog::OnCollectBtnClicked);
    b.Button("Bg/btn_unlock", this, &WorldUnlockDialog::OnPlayBtnClicked);
    b.CloseButton("Bg/btn_close", this);
}

void WorldUnlockDialog::OnStart()
{
    // The two conditions exclude each other: 96 of 124 keys shows btn_collect, 124 of 124 shows
    // btn_unlock.
    m_btnEnter->SetActive(data.keys >= data.total);
    m_btnCollect->SetActive(data.keys < data.total);
    m_keyNumberText->SetText(KeyCount::Missing(data.keys, data.total));
}

void WorldUnlockDialog::OnPlayBtnClicked()
{
    OnClose();
    WorldChoosePage::Show();
}

void WorldUnlockDialog::OnCollectBtnClicked() { OnClose(KeyCount::LeadToNextKey); }
