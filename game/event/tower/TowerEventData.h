/*
 * Holds what the tower event's window, screen and cells share: the last answers, the current
 * difficulty and the tower's sprites.
 */
#pragma once
#include "game/framework/component/DataBase.h"
#include "game/net/records/Events.h"

class TowerEventData : public DataBase {
public:
  engine::Rx<engine::Rec<CorvaneServer::TowerTopResponse>> TopResponse;
  engine::Rx<engine::Rec<CorvaneServer::TowerGetFirstRewardResponse>> GetFirstRewardResponse;
  engine::Rx<engine::Rec<CorvaneServer::TowerGetCaptureInfoResponse>> CaptureInfoResponse;
  CorvaneServer::QuestDifficultyKind CurrentDifficulty = CorvaneServer::QuestDifficultyKind::Normal;
  std::string EpisodeChapterId, QuestId;
  // Cells draw with these, so they must be set before the list is filled.
  engine::Ref<engine::Sprite> TowerTopSprite, TowerBodySprite;  // the top screen loads them

  FIELDS_ON(DataBase)
};
