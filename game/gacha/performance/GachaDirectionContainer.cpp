/*
 * Fits the stage to the view and passes opening and closing on to the timeline controller, which
 * gets its parent and root before it is initialized.
 */
#include "game/gacha/performance/GachaDirectionContainer.h"

#include "game/gacha/performance/GachaTimelineController.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(GachaDirectionContainer);

void GachaDirectionContainer::OnInitialization() {
  KeepWidthsInView(*this, SceneObject());
  if (!_timelineController) return;
  _timelineController->SetParentAndRoot(*this);
  _timelineController->Initialization();
}

void GachaDirectionContainer::OnClose() {
  if (_timelineController) _timelineController->Close();
}
