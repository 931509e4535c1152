/*
 * Shows the indicator and blocks touches for a running request, a forced display or open holds.
 * SetVisible handles requests, while force and holds go through FollowForce; both reach the scene
 * objects in Block.
 */
#include "game/framework/loading/ConnectingUi.h"

#include "engine/object/Scene.h"
#include "engine/ui/Canvas.h"
#include "game/core/LogUtility.h"
#include "game/core/define/Window.h"

REGISTER(ConnectingUi);

ConnectingUi& ConnectingUi::SetForceInteraction(bool forceInteraction) {
  ForceInteraction = forceInteraction;
  return *this;
}

ConnectingUi& ConnectingUi::SetForceHide(bool forceHide) {
  _forceHide = forceHide;
  return *this;
}

void ConnectingUi::SetVisible(bool isConnecting) {
  bool isBattle = ExistsScene(Define::Scene::Battle);
  // Noted even while the indicator is forced, so that FollowForce keeps it shown if the force ends
  // before the request does.
  _isAwaited = isConnecting && !isBattle && !ForceInteraction && !_forceHide;
  if ((isBattle || !isConnecting) && ConnectingUiOptional) {  // a request may outlast the battle
    ConnectingUiOptional->SetForceInteraction(ForceInteraction).SetVisible(isConnecting && !_forceHide);
  }
  if (IsForced()) {
    if (!isConnecting) LogUtility::Log("SetVisibleForce Ongoing");
    ForceInteraction = false;
  } else if (!isBattle || !isConnecting) {  // a request that began before the battle ends here too
    Block(isConnecting, isConnecting && !_forceHide);
  }
  _forceHide = false;
}

void ConnectingUi::SetVisibleForce(bool isConnecting) {
  _forceVisible = isConnecting;
  FollowForce();
}

void ConnectingUi::AddHolds(int count) {
  // A negative count gives holds back: after +1, +1 and -1 one is left, and the indicator stays.
  _holdCount += count;
  FollowForce();
}

void ConnectingUi::FollowForce() {
  _forceHide = false;
  bool isShown = IsForced() || _isAwaited;
  Block(isShown, isShown);
}

void ConnectingUi::Block(bool isBlocking, bool isShown) {
  Raycaster->SetEnabled(isBlocking && !ForceInteraction);
  PreloadImage->SetActive(isShown);
  // Used up by one call, so the next request blocks touches again.
  ForceInteraction = false;
}

bool ConnectingUi::ExistsScene(const std::string& sceneName) const { return engine::IsSceneLoaded(sceneName); }
