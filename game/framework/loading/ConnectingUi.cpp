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
  if (!isConnecting && _forceVisible) return LogUtility::Log("SetVisibleForce Ongoing");
  bool isBattle = ExistsScene(Define::Scene::Battle);
  if (isBattle && ConnectingUiOptional) {
    ConnectingUiOptional->SetForceInteraction(ForceInteraction).SetVisible(isConnecting && !_forceHide);
  }
  // A request that began before the battle ends here too.
  if (!isBattle || !isConnecting) Block(isConnecting, isConnecting && !_forceHide);
  _forceHide = false;
}

void ConnectingUi::SetVisibleForce(bool isConnecting) {
  _forceVisible = isConnecting;
  _forceHide = false;
  Block(isConnecting, isConnecting);
}

void ConnectingUi::Block(bool isBlocking, bool isShown) {
  Raycaster->SetEnabled(isBlocking && !ForceInteraction);
  PreloadImage->SetActive(isShown);
  ForceInteraction = false;
}

bool ConnectingUi::ExistsScene(const std::string& sceneName) const { return engine::IsSceneLoaded(sceneName); }
