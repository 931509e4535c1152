/*
 * Holds what the parts of the arena's window share. SabbathController writes the answers, and the
 * Rx fields tell their subscribers.
 */
#pragma once
#include "game/arena/fwd.h"
#include "game/framework/component/DataBase.h"
#include "game/net/records/Arena.h"

// The latest answers of the arena; each is absent until its first.
class SabbathData : public DataBase {
public:
  engine::Rx<engine::Rec<CorvaneServer::SabbathTopResponse>> TopResponse;
  engine::Rx<engine::Rec<CorvaneServer::SabbathGetSabbathRankingListResponse>> RankingListResponse;
  engine::Rx<OpponentListRecord> OpponentListResponse;
  engine::Rx<engine::Rec<CorvaneServer::SabbathGetRankRewardListResponse>> RankRewardListResponse;
  engine::Rx<engine::Rec<CorvaneServer::SabbathGetSabbathHistoryResponse>> SabbathHistoryResponse;
  engine::Rx<SabbathUserRecord> SelectedOpponentResponse;
  // Goes to the server with InitializeSabbath and keeps the battle out of the analytics.
  bool IsInDefenseDeckTest = false;
  // Comes with an opponent list or a test battle. A plain string: its change wakes nobody.
  std::string UnitScreenBgAssetName;

  FIELDS_ON(DataBase)
};
