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
  // One that is forced or held stays as it is.
  void SetVisible(bool isConnecting) override;
  // The first two count for the next SetVisible(true) only.
  virtual ConnectingUi& SetForceInteraction(bool forceInteraction);
  virtual ConnectingUi& SetForceHide(bool forceHide);
  virtual bool ExistsScene(const std::string& sceneName) const;
  // Shows it until it is called with false. Hold::Indicator cannot forget that.
  void SetVisibleForce(bool isConnecting);
  // For Hold.
  void AddHolds(int count);

private:
  bool IsForced() const { return _forceVisible || _holdCount > 0; }
  void FollowForce();
  void Block(bool isBlocking, bool isShown);

  bool _forceHide = false;
  bool _forceVisible = false;
  int _holdCount = 0;
  bool _isAwaited = false;  // a request runs that the player has to wait for
  FIELDS_ON(CorvaneBehaviour, PreloadImage, Raycaster, ConnectingUiOptional)
};
