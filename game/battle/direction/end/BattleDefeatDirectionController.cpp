#include "game/battle/direction/end/BattleDefeatDirectionController.h"

#include "engine/animation/ClipPlayer.h"
#include "game/battle/direction/DirectionUtility.h"
#include "game/battle/direction/end/ClosingShot.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/framework/Common.h"
#include "game/puppet/assets/PuppetManager.h"
#include "game/puppet/model/base/PuppetBase.h"
#include "game/puppet/model/face/BurstFaceSet.h"
#include "game/puppet/model/humanoid/BurstPuppet.h"

REGISTER(BattleDefeatDirectionController);

void BattleDefeatDirectionController::OnInitialization() {
  _defeatDirection->SetActive(false);
  DirectionUtility::UseBattleUiCamera(*_defeatCanvas);
}

void BattleDefeatDirectionController::Play() {
  constexpr float lead = 0.7f;  // seconds
  _defeatDirection->SetActive(true);
  _defeatAnimation->Play();
  engine::Start(*this, ShowWhoStands());
  BattleUtility::UnscaledDelayAction(
      _defeatAnimation->DefaultClip()->Length() - lead, [this] { _onFinishedSubject.Next(); }, *this,
      /*isGameSpeed=*/false);
}

engine::Routine BattleDefeatDirectionController::ShowWhoStands() {
  std::vector<engine::Ref<BattlePuppet>> standing = engine::FindAll<BattlePuppet>();
  std::erase_if(standing, [](const auto& puppet) { return !puppet->IsShown(); });
  // Given up in the middle of the transformation: nobody is seen before all have changed.
  auto isChanging = [](const auto& puppet) { return puppet && puppet->Ipuppet()->IsMetamorphosing(); };
  if (std::ranges::any_of(standing, isChanging)) {
    for (const auto& puppet : standing) puppet->Hide();
    while (std::ranges::any_of(standing, isChanging)) co_await engine::NextFrame();
    std::erase(standing, nullptr);
    for (const auto& puppet : standing) puppet->Show();
  }
  if (standing.empty()) co_return;
  // Who gives up still has a party. The rivals would stand between it and the camera.
  auto isAlly = [](const auto& puppet) { return puppet->PlayerKind() == Define::Battle::PlayerKind::Ally; };
  if (auto rivals = std::ranges::partition(standing, isAlly); rivals.size() < standing.size()) {
    for (const auto& rival : rivals) rival->Hide();
    standing.erase(rivals.begin(), rivals.end());
  }
  for (const auto& puppet : standing) puppet->ReturnAllLoopEffect(/*isStopEffectInfulence=*/true);
  if (!_allyMotion.empty() && isAlly(standing.front())) Dishearten(standing);
  _closingShot->SceneObject()->SetActive(true);
  _closingShot->Show(standing);
}

// They would stand there as proud as after a victory.
void BattleDefeatDirectionController::Dishearten(const std::vector<engine::Ref<BattlePuppet>>& allies) {
  auto play = [this, allies](const std::string&) {
    for (const auto& ally : allies) {
      if (!ally) continue;
      ally->PlayOneShotMotion(_allyMotion, {}, /*crossFade=*/true, BattlePuppet::WrapMode::Loop);
      auto girl = engine::As<BurstPuppet>(ally->Ipuppet());
      if (girl && girl->Heads.Face && !girl->IsExMode()) girl->Heads.Face->LoseHeart();
    }
  };
  Common::Puppet().DownloadMotion(_allyMotion, {*this, play});
}
