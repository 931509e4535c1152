/*
 * Keeps the server's loading tips by kind and picks those that fit a change of screen. A ready
 * login starts UpdateTips, and the manager reports itself ready only after the answer has been
 * stored. GetTips asks the master data which kinds fit the target and joins their tips.
 */
#include "game/framework/tooltip/TipsManager.h"

#include "game/boot/LoginManager.h"
#include "game/framework/Common.h"
#include "game/framework/loading/LoadingApi.h"
#include "game/framework/loading/LoadingTipsMaster.h"
#include "game/net/records/Response.h"

REGISTER(TipsManager);

void TipsManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  Initialization();
}

void TipsManager::OnInitialization() {
  Common::Login().IsReadyAsObservable().Subscribe(*this, [this] { UpdateTips({*this, [this] { SetIsReady(true); }}); });
}

void TipsManager::UpdateTips(engine::Callback callback) {
  LoadingApi().GetTipsList().Subscribe(*this, [=, this](const auto& answer) {
    // Cleared only when an answer is there, so GetTips can serve the former tips while a request
    // is under way.
    _tips.clear();
    for (auto& list : answer->TipsList) {
      // Lists of one kind are joined: two lists with 3 and 2 tips give five under that kind.
      Tips& tips = _tips[list->LoadingTipsKind];
      tips.insert(tips.end(), list->TipsList.begin(), list->TipsList.end());
    }
    callback();
  });
}

TipsManager& TipsManager::SetBattleKind(Define::Battle::BattleKind battleKind) {
  _battleKind = battleKind;
  return *this;
}

TipsManager& TipsManager::SetQuestKind(CorvaneServer::QuestKind questKind) {
  _questKind = questKind;
  return *this;
}

TipsManager::Tips TipsManager::GetTips(const std::optional<TransitionCode>& transitionCode,
                                       const std::string& sceneName) {
  auto collect = [this](const LoadingTipsMaster::Kinds& kinds) {
    Tips all;
    for (CorvaneServer::LoadingTipsKind kind : kinds) {
      auto found = _tips.find(kind);
      if (found != _tips.end()) all.insert(all.end(), found->second.begin(), found->second.end());
    }
    return all;
  };
  Tips tips = collect(_loadingTipsMaster->GetTipsKindList(transitionCode, sceneName, _battleKind, _questKind));
  // Without tips for the target, those of the Boot scene stand in. The result is still empty
  // before the first answer.
  if (tips.empty()) tips = collect(LoadingTipsMaster::GetSceneTipsKindList(Define::Scene::Boot));
  _battleKind.reset();
  _questKind.reset();
  return tips;
}
