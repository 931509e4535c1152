#pragma once
#include <string>

#include "engine/reflect/Rec.h"
#include "game/net/records/Kinds.h"
#include "game/net/records/fwd.h"

// The events of the analytics service that take more than a name.
class AnalyticsTrackHelper {
public:
  void PlayQuest(const engine::Rec<CorvaneServer::QuestBattleStageMasterResponse>& stageMaster) const;
  // A stage id is "chapter_difficulty_stage".
  void PlayMainQuest(const std::string& stageId) const;
  // The third part of the id is the difficulty, the fourth the floor.
  void PlayTowerQuest(const std::string& stageId) const;
  void PlayEventQuest(const engine::Rec<CorvaneServer::QuestBattleStageMasterResponse>& stageMaster) const;
  void BeginnerLoginBonus(int day) const;
  void DrawGacha(int drawCount) const;
  void PurchaseShopGoods(CorvaneServer::ShopKind shopKind) const;
  void PurchasePayment(const engine::Rec<CorvaneServer::ShopGoodsResponse>& goods) const;
  // One player in five is left out of the statistics, by the last digit of the id.
  void SetIsAnalyticsTarget() const;
};
