/*
 * Chooses the kinds of tips for a loading pause by asking from the most specific source to the
 * most general: tutorial step, battle, transition code, scene. An empty list means that a source
 * has no opinion and the next one is asked, so the helpers must return empty rather than a default
 * of their own. Only the transition codes come from the asset's data; the other rules are fixed
 * here.
 */
#include "game/framework/loading/LoadingTipsMaster.h"

#include "engine/math/Numbers.h"

REGISTER(LoadingTipsMaster);

using CorvaneServer::QuestKind;
using Define::Battle::BattleKind;
using enum CorvaneServer::LoadingTipsKind;

namespace {

const LoadingTipsMaster::Kinds storyKinds{CharacterLong, CharacterShort, WorldViewLong, WorldViewShort};
const LoadingTipsMaster::Kinds generalKinds{CharacterLong, CharacterShort, WorldViewLong, WorldViewShort, OutGame};

}  // namespace

LoadingTipsMaster::Kinds LoadingTipsMaster::GetTipsKindList(const std::optional<TransitionCode>& transitionCode,
                                                            const std::string& sceneName,
                                                            std::optional<BattleKind> battleKind,
                                                            std::optional<QuestKind> questKind) const {
  Kinds kinds;
  if (transitionCode) kinds = GetTutorialTipsKindList(*transitionCode);
  // Battle comes before the transition code: a rune event entered with the code "quest" gets the
  // rune event tips even if "quest" is listed.
  if (kinds.empty() && sceneName == Define::Scene::Battle) kinds = GetBattleTipsKindList(battleKind, questKind);
  if (kinds.empty() && transitionCode) kinds = GetTransitionCodeTipsKindList(*transitionCode);
  if (kinds.empty()) kinds = GetSceneTipsKindList(sceneName);
  return kinds.empty() ? generalKinds : kinds;
}

LoadingTipsMaster::Kinds LoadingTipsMaster::GetTutorialTipsKindList(const TransitionCode& transitionCode) {
  if (!transitionCode.HasTutorial || transitionCode.Params.empty()) return {};
  int step = engine::ParseInt(transitionCode.Params.front()).value_or(0);
  // The kinds are numbered in the order of the steps.
  int kind = static_cast<int>(Tutorial1) + step - 1;
  // Step 4 lands three places after Tutorial1. A parameter that is no number counts as step 0 and
  // is refused here, as is a step past Tutorial5.
  if (step < 1 || kind > static_cast<int>(Tutorial5)) return {};
  return {static_cast<CorvaneServer::LoadingTipsKind>(kind)};
}

LoadingTipsMaster::Kinds LoadingTipsMaster::GetBattleTipsKindList(std::optional<BattleKind> battleKind,
                                                                  std::optional<QuestKind> questKind) {
  if (battleKind == BattleKind::Sabbath) return {Sabbath};
  if (battleKind != BattleKind::Quest || !questKind) return {};
  switch (*questKind) {
    case QuestKind::Main:
    case QuestKind::WeekDay:
    case QuestKind::Challenge:
    case QuestKind::Tower:
    case QuestKind::SoloRaid:
      return {Quest, InGame};
    case QuestKind::RuneEvent:
      return {RuneEvent};
    case QuestKind::TeamRaid:
      return {TeamRaid};
    case QuestKind::BoxGacha:
      return {BoxGachaEvent};
    default:
      // A quest kind without tips of its own leaves the choice to the transition code.
      return {};
  }
}

LoadingTipsMaster::Kinds LoadingTipsMaster::GetTransitionCodeTipsKindList(const TransitionCode& transitionCode) const {
  std::string code = transitionCode.Raw();
  while (true) {
    Kinds kinds;
    for (auto& entry : _loadingTipsDefineList) {
      if (entry.TransitionCode == code) kinds.push_back(entry.LoadingTipsKind);
    }
    size_t last = code.rfind('/');
    // Without a match the last part is cut off and the list searched again: "quest/main/3" becomes
    // "quest/main", then "quest". A code with no slash left ends the loop, matched or not.
    if (!kinds.empty() || last == code.npos) return kinds;
    code.resize(last);
  }
}

LoadingTipsMaster::Kinds LoadingTipsMaster::GetSceneTipsKindList(const std::string& sceneName) {
  if (sceneName == Define::Scene::Boot) return generalKinds;
  if (sceneName == Define::Scene::Episode) return storyKinds;
  return {};
}
