#pragma once
#include "game/core/define/Event.h"
#include "game/framework/component/ControllerBase.h"
#include "game/quest/QuestPart.h"

class RuneEventGenerateScreen;
class RuneEventWindow;

// The show of a generation, from the panel's leaving to its return. It ends with the screen; the rune is kept.
class RuneEventDirectionController : public QuestPart<ControllerBase, RuneEventWindow> {
public:
  void OnInitialization() override;

  // Nothing without a result.
  void PlayGenerateSequence();
  // Only while the creature is at work.
  void SkipToResult();
  // The player has seen the result.
  void OnFinishAnimation();
  // The creature idles.
  void ResetState() { PlayState(Define::RuneEvent::DirectionState::StartIdle); }

private:
  engine::Routine PlayBirth(engine::Ref<RuneEventGenerateScreen> screen);
  engine::Routine ComeBack(engine::Ref<RuneEventGenerateScreen> screen);
  // Returns the seconds that its animation takes.
  float PlayState(Define::RuneEvent::DirectionState state);
  void ShowResult();

  engine::Run _birth;

  FIELDS_ON(ControllerBase)
};
