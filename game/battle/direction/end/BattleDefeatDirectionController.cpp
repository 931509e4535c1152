#include "game/battle/direction/end/BattleDefeatDirectionController.h"

#include "engine/animation/ClipPlayer.h"
#include "game/battle/direction/DirectionUtility.h"
#include "game/battle/direction/end/ClosingShot.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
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
  ShowWhoStands();
  BattleUtility::UnscaledDelayAction(
      _defeatAnimation->DefaultClip()->Length() - lead, [this] { _onFinishedSubject.Next(); }, *this,
      /*isGameSpeed=*/false);
}

void BattleDefeatDirectionController::ShowWhoStands() {
  std::vector<engine::Ref<BattlePuppet>> standing = engine::FindAll<BattlePuppet>();
  std::erase_if(standing, [](const auto& puppet) { return !puppet->IsShown(); });
  if (standing.empty()) return;
  // Who gives up still has a party. The rivals would stand between it and the camera.
  auto isAlly = [](const auto& puppet) { return puppet->PlayerKind() == Define::Battle::PlayerKind::Ally; };
  if (auto rivals = std::ranges::partition(standing, isAlly); rivals.size() < standing.size()) {
    for (const auto& rival : rivals) rival->Hide();
    standing.erase(rivals.begin(), rivals.end());
  }
  for (const auto& puppet : standing) puppet->ReturnAllLoopEffect(/*isStopEffectInfulence=*/true);
  _closingShot->SceneObject()->SetActive(true);
  _closingShot->Show(standing);
}
