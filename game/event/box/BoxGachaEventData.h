#pragma once
#include "game/core/define/Event.h"
#include "game/framework/component/DataBase.h"
#include "game/net/records/Events.h"

using BoxStageRecord = engine::Rec<CorvaneServer::BoxGachaEventStageResponse>;
using BoxLineupRecord = engine::Rec<CorvaneServer::BoxGachaEventLineupResponse>;
using BoxBonusCardRecord = engine::Rec<CorvaneServer::CardSpecialEffectCardDetailResponse>;

class BoxGachaEventData : public DataBase {
public:
  using PanelKind = Define::BoxGachaEvent::PanelKind;

  engine::Rx<engine::Rec<CorvaneServer::BoxGachaEventTopResponse>> TopResponse;
  engine::Rx<engine::Rec<CorvaneServer::BoxGachaEventGetBossBattleListResponse>> BossBattleListResponse;
  engine::Rx<engine::Rec<CorvaneServer::BoxGachaEventGetGachaDetailResponse>> GachaDetailResponse;
  engine::Rx<engine::Rec<CorvaneServer::BoxGachaEventExecuteGachaResponse>> ExecuteGachaResponse;
  engine::Rx<PanelKind> CurrentPanelKind{PanelKind::Quest};                             // the wanted one
  engine::Rx<engine::Rec<CorvaneServer::CommonCharacterActionResponse>> CurrentAction;  // for the character to play
  std::string QuestId, ChapterId, EpisodeChapterId;
  int LastDrawGachaCount = 0;
  bool IsPlayingGachaResultSequence = false;  // from a draw's request until its things are uncovered

  // Among the quests, then the bosses; absent for an unknown id.
  BoxStageRecord GetBoxGachaStageByStageId(const std::string& stageId) const;
  std::string GetGuideCsvName() const;

  static int RemainCountOf(const BoxLineupRecord& lineup);
  // The player's event item of that kind; absent, with an amount of 0, when she has none.
  static engine::Rec<CorvaneServer::CommonItemResponse> Ticket(const char* moukoKind);

  FIELDS_ON(DataBase)
};
