#include "game/gacha/performance/GachaDirectionContainer.h"

#include "game/gacha/performance/GachaTimelineController.h"

REGISTER(GachaDirectionContainer);

void GachaDirectionContainer::OnInitialization() {
  if (!_timelineController) return;
  _timelineController->SetParentAndRoot(*this);
  _timelineController->Initialization();
}

void GachaDirectionContainer::OnClose() {
  if (_timelineController) _timelineController->Close();
}
