#pragma once
#include "game/event/EventWindowBase.h"

class NymphEventController;
class NymphEventData;

// Its codes: "nymphEvent", with "/quest/STAGE" that stage's unit screen, with "/episode" the episode tab, with
// "/episode/CHAPTER/EPISODE" the same after that one is reported as read, and with "/opening" behind that the guide.
class NymphEventWindow : public EventWindowBase {
public:
  NymphEventWindow();

  void OnInitialization() override;
  void SetTransitionCode(const std::optional<TransitionCode>& code) override;
  std::optional<EventChapter> DropListChapter() override;

  engine::Ref<::NymphEventData> NymphEventData();
  engine::Ref<::NymphEventController> NymphEventController();

private:
  void TakeTop(const engine::Rec<CorvaneServer::NymphEventTopResponse>& top);

  FIELDS_ON(EventWindowBase)
};
