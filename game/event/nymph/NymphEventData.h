/*
 * Holds the state shared across the nymph event: the latest answers of the server in Rx values,
 * and plain fields for the quest, the chapter and the chosen tab.
 */
#pragma once
#include "game/framework/component/DataBase.h"
#include "game/net/records/Events.h"

class NymphEventData : public DataBase {
public:
  engine::Rx<engine::Rec<CorvaneServer::NymphEventTopResponse>> TopResponse;
  engine::Rx<engine::Rec<CorvaneServer::NymphEventGetRankingListResponse>> RankingList;
  engine::Rx<engine::Rec<CorvaneServer::NymphEventGetRankRewardListResponse>> RankingRewardList;
  std::string QuestId, EpisodeChapterId;
  bool ActivateStory = false;  // the top screen opens on its episodes
  int PossessionScore = 0;

  FIELDS_ON(DataBase)
};
