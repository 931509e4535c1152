#include "game/boot/TutorialManager.h"

#include "game/boot/TutorialAssetResources.h"
#include "game/core/StandIn.h"
#include "game/core/define/Transition.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/window/SceneTransitionManager.h"

REGISTER(TutorialManager);

void TutorialManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  ShowOnStart = false;
}

void TutorialManager::OnInitialization() {
  _transitionCode = TransitionCode(Common::Data().StartTransitionCode);
  InProgress = _transitionCode->HasTutorial;
  SetIsReady(true);
}

void TutorialManager::Execute() {
  if (_transitionCode) Execute(*_transitionCode);
}

void TutorialManager::Execute(const TransitionCode& transitionCode) {
  StandIn("the tutorial step " + transitionCode.Raw());
  InProgress = false;
  Common::SceneTransition().Transit(TransitionCode(Define::TransitionCode::Root::Home));
}

void TutorialManager::Next() { Execute(); }
