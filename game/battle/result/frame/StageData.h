#pragma once
#include "game/net/records/Quests.h"

// The stage whose result is shown.
struct StageData {
  std::string StageId = "1_1_1";
  std::string ChapterId = "1";
  CorvaneServer::QuestKind QuestKind = CorvaneServer::QuestKind::Main;
  std::string QuestId;
  std::string StageName;
  bool InPeriod = true;  // its event still runs
  bool IsBoss = false;   // of a box gacha

  // From the list of stages.
  bool IsOpen = true;  // its day or week may have ended
  engine::Rec<CorvaneServer::QuestSelectorStageResponse> NextStage;
  int DeckNumber = 0;
  int Stamina = 0;
  int ConsumeBossTicketCount = 0;
  std::string RemainPlayCount;  // empty: unlimited
};
