#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

// Shows that a request runs and keeps touches away meanwhile. In the battle scene another one takes over.
class ConnectingUi : public CorvaneBehaviour {
public:
  engine::Ref<engine::SceneObject> PreloadImage;
  engine::Ref<engine::Raycaster> Raycaster;
  engine::Ref<ConnectingUi> ConnectingUiOptional;
  bool ForceInteraction = false;  // the next one shown lets touches through

  using CorvaneBehaviour::SetVisible;
  // One held by SetVisibleForce stays.
  void SetVisible(bool isConnecting) override;
  // The first two count for the next SetVisible(true) only.
  virtual ConnectingUi& SetForceInteraction(bool forceInteraction);
  virtual ConnectingUi& SetForceHide(bool forceHide);
  virtual bool ExistsScene(const std::string& sceneName) const;
  // Holds it until it is called with false.
  void SetVisibleForce(bool isConnecting);

private:
  void Block(bool isBlocking, bool isShown);

  bool _forceHide = false;
  bool _forceVisible = false;
  FIELDS_ON(CorvaneBehaviour, PreloadImage, Raycaster, ConnectingUiOptional)
};
