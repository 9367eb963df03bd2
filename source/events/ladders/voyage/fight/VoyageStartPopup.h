#pragma once

#include "events/ladders/voyage/fight/VoyageProgress.h"
#include "level/popups/start/LevelStartPopup.h"

// Offers the ladder's next level. The player never picks one.
class VoyageStartPopup : public LevelStartPopup
{
public:
    void Bind(Binder& b) override;

protected:
    struct Offer
    {
        LevelType type{};
        int world = 0, kitchen = 0;
        int number = 1; // on the ladder
        const char* startLog = "开始关卡";
    };
    struct Errors // they take the caller, world, kitchen, level and star
    {
        const char *noTables, *noLevel;
    };
    enum class IfMissing { GiveUp, OfferFirst };
    static Task<std::optional<Data>> FindLevel(Offer offer, std::string fromlocation, Errors errors,
                                               IfMissing ifMissing);
    static Data SampleOf(LevelType type);

private:
    void OnUpdateUI() override;

    Ref<VoyageProgress> m_ActPro;
};
