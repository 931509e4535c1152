#pragma once
#include <optional>

#include "engine/files/Resources.h"
#include "game/core/define/Battle.h"
#include "game/framework/window/TransitionCode.h"
#include "game/net/records/Kinds.h"
#include "game/net/records/Tutorial.h"

// Which kinds of tips belong to which place.
class LoadingTipsMaster : public engine::DataAsset {
public:
  using Kinds = std::vector<CorvaneServer::LoadingTipsKind>;

  struct TipsTransitionDefine {
    CorvaneServer::LoadingTipsKind LoadingTipsKind{};
    std::string TransitionCode;
    FIELDS(LoadingTipsKind, TransitionCode)
  };

  // The first of the steps below that knows any, else the general ones.
  Kinds GetTipsKindList(const std::optional<TransitionCode>& transitionCode, const std::string& sceneName,
                        std::optional<Define::Battle::BattleKind> battleKind,
                        std::optional<CorvaneServer::QuestKind> questKind) const;
  static Kinds GetTutorialTipsKindList(const TransitionCode& transitionCode);
  static Kinds GetBattleTipsKindList(std::optional<Define::Battle::BattleKind> battleKind,
                                     std::optional<CorvaneServer::QuestKind> questKind);
  // Those of the longest beginning of the code that is listed.
  Kinds GetTransitionCodeTipsKindList(const TransitionCode& transitionCode) const;
  static Kinds GetSceneTipsKindList(const std::string& sceneName);

private:
  std::vector<TipsTransitionDefine> _loadingTipsDefineList;
  FIELDS(_loadingTipsDefineList)
};
