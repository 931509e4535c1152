#pragma once
#include "game/core/define/Event.h"
#include "game/episode/skeleton/SpineObject.h"
#include "game/framework/component/SimplePanel.h"
#include "game/quest/QuestPart.h"
#include "game/widgets/fwd.h"

class RuneEventWindow;

// The creature that generates, with its sounds, and the button that skips its show.
class RuneEventMitsuawabiPanel : public QuestPart<SimplePanel, RuneEventWindow> {
public:
  using DirectionState = Define::RuneEvent::DirectionState;

  void OnInitialization() override;
  void OnShow() override { SetSkipButtonActive(false); }

  // Only the first call counts. The callback comes also when there is no creature to be had.
  void Load(const std::string& assetName, engine::Callback loaded);
  // Returns its seconds; 0 for a loop, and without a creature.
  float PlayAnimation(DirectionState state);
  // To the middle, and larger.
  engine::Routine MoveGeneratorAnimation();
  void ResetPosition();
  void SetSkipButtonActive(bool isActive);

private:
  static const char* GetAnimationNameByState(DirectionState state);
  void OnAnimationEvent(const std::string& sound);
  void Place(float share);

  engine::Ref<engine::RectTransform> _generatorPositionRoot;
  engine::Ref<SimpleButton> _skipButton;
  SpineObject _mitsuawabi;
  engine::Vec2 _defaultPosition{293, -142}, _animationPosition{0, -142};
  float _animationScale = 1.1f;
  bool _isLoaded = false;  // or on its way
  engine::SubscriptionSlot _events;

  FIELDS_ON(SimplePanel, _generatorPositionRoot, _skipButton, _defaultPosition, _animationPosition, _animationScale)
};
