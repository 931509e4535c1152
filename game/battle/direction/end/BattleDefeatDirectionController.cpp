#include "game/battle/direction/end/BattleDefeatDirectionController.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/camera/VirtualCamera.h"
#include "game/battle/direction/DirectionUtility.h"
#include "game/battle/direction/camera/UnitFraming.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(BattleDefeatDirectionController);

void BattleDefeatDirectionController::OnInitialization() {
  _defeatDirection->SetActive(false);
  DirectionUtility::UseBattleUiCamera(*_defeatCanvas);
}

void BattleDefeatDirectionController::Play() {
  constexpr float lead = 0.7f;  // seconds
  _defeatDirection->SetActive(true);
  _defeatAnimation->Play();
  if (!IsTallWindow()) ShowWhoStands();
  BattleUtility::UnscaledDelayAction(
      _defeatAnimation->DefaultClip()->Length() - lead, [this] { _onFinishedSubject.Next(); }, *this,
      /*isGameSpeed=*/false);
}

void BattleDefeatDirectionController::ShowWhoStands() {
  std::vector<engine::Ref<BattlePuppet>> standing = engine::FindAll<BattlePuppet>();
  std::erase_if(standing, [](const auto& puppet) { return !puppet->IsShown(); });
  // Who gives up still has a party. Both sides would only fit in from far behind the field, where houses and trees are.
  auto isRival = [](const auto& puppet) { return puppet->PlayerKind() == Define::Battle::PlayerKind::Rival; };
  if (!std::ranges::all_of(standing, isRival)) std::erase_if(standing, isRival);
  if (standing.empty()) return;
  FrameUnits(*_closingShot, standing, _bars);
  _closingShot->SceneObject()->SetActive(true);
}
