#include "game/battle/direction/end/BattleDefeatDirectionController.h"

#include "engine/animation/ClipPlayer.h"
#include "game/battle/direction/DirectionUtility.h"
#include "game/battle/flow/BattleUtility.h"

REGISTER(BattleDefeatDirectionController);

void BattleDefeatDirectionController::OnInitialization() {
  _defeatDirection->SetActive(false);
  DirectionUtility::UseBattleUiCamera(*_defeatCanvas);
}

void BattleDefeatDirectionController::Play() {
  constexpr float lead = 0.7f;  // seconds
  _defeatDirection->SetActive(true);
  _defeatAnimation->Play();
  BattleUtility::UnscaledDelayAction(
      _defeatAnimation->DefaultClip()->Length() - lead, [this] { _onFinishedSubject.Next(); }, *this,
      /*isGameSpeed=*/false);
}
