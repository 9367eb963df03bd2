/*
 * Fixed answers for a run: both updates do nothing, and time is always left.
 */
#include "level/engine/ZQ_FightDataManager.h"

void ZQ_FightDataManager::OnUpdate_Retry(float) {}
void ZQ_FightDataManager::OnUpdateFighEnd(float) {}
bool ZQ_FightDataManager::IsTimeLeft() const { return true; }
bool ZQ_FightDataManager::IngnoreCondition() const { return false; }
