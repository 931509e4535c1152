#pragma once
#include <optional>

#include "game/framework/component/CorvaneSingletonBehaviour.h"
#include "game/framework/window/TransitionCode.h"

class TutorialAssetResources;

// Knows whether the player is still in the tutorial. Only the boot initialises it, since the answer to the login says
// so. Stands in for the steps themselves: instead of playing one it leads home.
class TutorialManager : public CorvaneSingletonBehaviour<TutorialManager> {
public:
  bool InProgress = false;

  void OnCreate() override;
  void OnInitialization() override;

  engine::Ref<TutorialAssetResources> AssetResources() const { return _tutorialAssetResources; }
  void Execute();
  // After a step that the player has finished.
  void Next();
  void Execute(const TransitionCode& transitionCode);

private:
  engine::Ref<TutorialAssetResources> _tutorialAssetResources;
  std::optional<TransitionCode> _transitionCode;
  FIELDS_ON(SingletonBehaviour, _tutorialAssetResources)
};
