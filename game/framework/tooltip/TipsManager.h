#pragma once
#include <map>
#include <optional>

#include "game/core/define/Battle.h"
#include "game/framework/component/CorvaneSingletonBehaviour.h"
#include "game/net/records/Kinds.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {
enum class LoadingTipsKind;
}

// Chooses the tips of a loading screen by where the player goes.
class TipsManager : public CorvaneSingletonBehaviour<TipsManager> {
public:
  using Tips = std::vector<engine::Rec<CorvaneServer::LoadingTipsResponse>>;

  void OnCreate() override;
  void OnInitialization() override;

  // Fetches them anew.
  void UpdateTips(engine::Callback callback = {});
  // These two count for the next GetTips.
  TipsManager& SetBattleKind(Define::Battle::BattleKind battleKind);
  TipsManager& SetQuestKind(CorvaneServer::QuestKind questKind);
  Tips GetTips(const std::optional<TransitionCode>& transitionCode, const std::string& sceneName);

private:
  std::map<CorvaneServer::LoadingTipsKind, Tips> _tips;
  engine::Ref<LoadingTipsMaster> _loadingTipsMaster;
  std::optional<Define::Battle::BattleKind> _battleKind;
  std::optional<CorvaneServer::QuestKind> _questKind;
  FIELDS_ON(SingletonBehaviour, _loadingTipsMaster)
};
