#pragma once
#include "game/event/EventWindowBase.h"

class TowerEventController;
class TowerEventData;

// Its codes: "towerEvent", with "/quest/STAGE" that floor's unit screen, with "/episode/CHAPTER/EPISODE" the top after
// that one is reported as read, and with "/opening" behind that the guide.
class TowerEventWindow : public EventWindowBase {
public:
  TowerEventWindow();

  void OnInitialization() override;
  void OnShow() override { PlayMusic(); }
  void SetTransitionCode(const std::optional<TransitionCode>& code) override;

  engine::Ref<::TowerEventData> TowerEventData();
  engine::Ref<::TowerEventController> TowerEventController();

private:
  void TakeTop(const engine::Rec<CorvaneServer::TowerTopResponse>& top);

  FIELDS_ON(EventWindowBase)
};
