/*
 * Loads the current stage from the server and shows its boss twice: as figures and buttons on the
 * panel, and as a picture in the raid world. OnInitialization only starts Load, so the other
 * methods must cope with an answer that has not come yet. Load fills the panel, follows the day's
 * header data, then waits for the picture, which the transitions zoom and OnClose closes.
 */
#include "game/raid/detail/TeamRaidBossDetailScreen.h"

#include "game/core/define/Window.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/component/Hold.h"
#include "game/net/records/CommonResponse.h"
#include "game/net/records/Quests.h"
#include "game/net/records/TeamRaid.h"
#include "game/raid/TeamRaidController.h"
#include "game/raid/TeamRaidData.h"
#include "game/raid/TeamRaidWindow.h"
#include "game/raid/detail/TeamRaidTopBossDetailPanel.h"
#include "game/raid/world/TeamRaidTopBossDetailWorld.h"
#include "game/raid/world/TeamRaidWorldController.h"

REGISTER(TeamRaidBossDetailScreen);

void TeamRaidBossDetailScreen::OnInitialization() {
  _worlds = Window().TeamRaidWorldController();
  SetParentAndRootAndInitializationUis(*this, {_bossDetailPanel});
  _bossDetailPanel->Hide();
  engine::Start(*this, Load());
}

engine::Routine TeamRaidBossDetailScreen::Load() {
  // Held until the routine ends, so the screen counts as ready only once ShowBoss has finished.
  Hold ready = ReadyAtEnd(*this);
  auto answer = co_await Controller().GetStageDetail(Data().CurrentQuestId, Data().CurrentStageId);
  const auto& stage = answer->Detail->Stage;
  _bossDetailPanel->SetData(
      answer->Detail, {.IsInPeriod = answer->ScheduleKind == CorvaneServer::QuestSelectorQuestScheduleKind::InPeriod,
                       .IsCleared = stage->HasCleared,
                       .IsNextStage = answer->NextStageId == stage->StageId});
  // Comes after SetData, which replaces the whole standing and would wipe the stamina and turns
  // that ShowStarts puts in.
  Common::Data().User().TeamRaid.Subscribe(*this, [this](const auto& today) { _bossDetailPanel->ShowStarts(*today); });
  _bossDetailPanel->Show();
  _winPanelObject->SetActive(stage->HasCleared);
  _teamRaidTopBgAsset = AddCorvaneBehaviour(_teamRaidTopWorldTemplate);
  co_await _teamRaidTopBgAsset->ShowBoss(_worlds, answer->Detail->Boss);
}

void TeamRaidBossDetailScreen::OnShow() { TeamRaidWindow::ShowEdge(Define::WindowTitle::TeamRaid); }

void TeamRaidBossDetailScreen::OnClose() {
  // Null when the screen closes before Load has its answer; both transitions check for the same
  // reason.
  if (_teamRaidTopBgAsset) _teamRaidTopBgAsset->Close();
  if (_worlds) _worlds->DeleteLight();
}

void TeamRaidBossDetailScreen::TransitionInAnimation() {
  if (_teamRaidTopBgAsset) engine::Start(*this, _teamRaidTopBgAsset->ZoomFromCut(true));
}

void TeamRaidBossDetailScreen::TransitionOutAnimation() {
  if (_teamRaidTopBgAsset) _teamRaidTopBgAsset->ZoomDownAnimation();
}
