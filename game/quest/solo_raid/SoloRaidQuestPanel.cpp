/*
 * Hides the stage panel at initialization and shows it when stage data arrives.
 */
#include "game/quest/solo_raid/SoloRaidQuestPanel.h"

#include "game/quest/solo_raid/SoloRaidStagePanel.h"

REGISTER(SoloRaidQuestPanel);

void SoloRaidQuestPanel::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_stagePanel});
  _stagePanel->Hide();
}

void SoloRaidQuestPanel::SetStageData(const engine::Rec<CorvaneServer::SoloRaidGetStageInfoResponse>& info) {
  // Filled before it is shown, so that no empty panel appears.
  _stagePanel->SetData(info);
  _stagePanel->Show();
}
