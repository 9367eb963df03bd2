/*
 * Counts the steps that are open; when the last of them ends, the journals save.
 */
#include "framework/database/SaveStep.h"

#include "framework/database/SaveJournal.h"

namespace
{
int openSteps = 0;
}

SaveStep::SaveStep() { openSteps++; }
SaveStep::~SaveStep()
{
    if (--openSteps == 0) SaveJournal::EndStep();
}
bool SaveStep::SyncToDisk() { return SaveJournal::SyncToDisk(); }
