#pragma once
#include "game/event/EventWindowBase.h"

class RuneEventController;
class RuneEventData;
class RuneEventDirectionController;
class RuneEventGenerateScreen;

// Its codes: "runeEvent", with "/episode" the guide after the opening, with "/quest/CHAPTER" that chapter, and with
// "/STAGE" behind that its unit screen.
class RuneEventWindow : public EventWindowBase {
public:
  RuneEventWindow();

  void OnInitialization() override;
  void OnShow() override { PlayMusic(); }
  void SetTransitionCode(const std::optional<TransitionCode>& code) override;
  // On its first chapter.
  void LoadTopScreen() override;
  void LoadGenerateScreen();
  std::optional<EventChapter> DropListChapter() override;

  engine::Ref<::RuneEventData> RuneEventData();
  engine::Ref<::RuneEventController> RuneEventController();
  engine::Ref<::RuneEventDirectionController> RuneEventDirectionController();
  // None unless it stands.
  engine::Ref<RuneEventGenerateScreen> GenerateScreen() const;

private:
  void TakeTop(const engine::Rec<CorvaneServer::RuneEventTopResponse>& top);

  FIELDS_ON(EventWindowBase)
};
