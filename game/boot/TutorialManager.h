#pragma once
#include <optional>

#include "game/framework/component/CorvaneSingletonBehaviour.h"
#include "game/framework/window/TransitionCode.h"

class TutorialAssetResources;

// Leads a new player through the steps of the tutorial, whose place the server keeps. Only the boot initialises it,
// since the answer to the login names the first step; it lives on when the tutorial's end loads the boot again.
class TutorialManager : public CorvaneSingletonBehaviour<TutorialManager> {
public:
  bool InProgress = false;

  void OnCreate() override;
  void OnInitialization() override;

  engine::Ref<TutorialAssetResources> AssetResources() const { return _tutorialAssetResources; }
  // The step; 0 without one.
  int CurrentProgress() const;
  void Execute();
  // A code without a parameter ends the tutorial.
  void Execute(const TransitionCode& transitionCode);
  // After a step that the player has finished. The callback comes when the next one has been begun.
  void Next(engine::Callback callback = {});
  void PlayOpeningMovie();

private:
  void Advance(const std::string& code, const engine::Callback& callback);
  void StepEpisode(int step);
  void StepBattle(int step, const char* firstGuide, const char* secondGuide);
  void LoadScene(const std::string& sceneName);

  engine::Ref<TutorialAssetResources> _tutorialAssetResources;
  std::optional<TransitionCode> _transitionCode;
  bool _finishedOpening = false;
  engine::SubscriptionSlot _battleArrival;
  FIELDS_ON(SingletonBehaviour, _tutorialAssetResources)
};
