#include "events/ladders/star_chef/run/ZQ_Popup_Lose_EndlessChallenge.h"

#include "events/ladders/star_chef/run/ZQ_FightManager_EndlessChallenge.h"

REGISTER_DIALOG(ZQ_Popup_Lose_EndlessChallenge);

void ZQ_Popup_Lose_EndlessChallenge::Bind(Binder& b)
{
    LosePopup::Bind(b);
    b.Button("Bg/btn_return", this, &ZQ_Popup_Lose_EndlessChallenge::OnBtn_Close, {.quick = true});
}

// A retry keeps what was rolled for the level; a new start rolls again.
void ZQ_Popup_Lose_EndlessChallenge::OnBtn_Close()
{
    TheShowLevel().ResetLevelConfig();
    LosePopup::OnBtn_Close();
}
