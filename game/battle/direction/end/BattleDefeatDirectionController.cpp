/*
 * Plays a closing caption and freezes it shortly before its end by setting the clip's speed to 0,
 * at which point the observers are told. Leave lets the clip run on from there. Units caught in a
 * transformation are hidden alongside, by a routine that runs on its own.
 */
#include "game/battle/direction/end/BattleDefeatDirectionController.h"

#include "engine/animation/ClipPlayer.h"
#include "game/battle/direction/DirectionUtility.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/puppet/model/base/PuppetBase.h"

REGISTER(BattleDefeatDirectionController);

void BattleDefeatDirectionController::OnInitialization() {
  _defeatDirection->SetActive(false);
  DirectionUtility::UseBattleUiCamera(*_defeatCanvas);
}

void BattleDefeatDirectionController::Play() {
  constexpr float lead = 0.7f;  // seconds
  _defeatDirection->SetActive(true);
  // An earlier run may have left the clip frozen at speed 0.
  SetSpeed(1);
  _defeatAnimation->Play();
  engine::Start(*this, HideUntilChanged());
  auto finish = [this] {
    SetSpeed(0);
    _onFinishedSubject.Next();
  };
  // A clip of 3 seconds stops at 2.3, and Leave plays the other 0.7.
  BattleUtility::UnscaledDelayAction(_defeatAnimation->DefaultClip()->Length() - lead, finish, *this,
                                     /*isGameSpeed=*/false);
}

void BattleDefeatDirectionController::Leave() { SetSpeed(1); }

void BattleDefeatDirectionController::SetSpeed(float speed) {
  _defeatAnimation->State(_defeatAnimation->DefaultClip()->Name())->SetSpeed(speed);
}

engine::Routine BattleDefeatDirectionController::HideUntilChanged() {
  std::vector<engine::Ref<BattlePuppet>> standing = engine::FindAll<BattlePuppet>();
  // Who is already hidden stays out of the list, or the end of the routine would show them.
  std::erase_if(standing, [](const auto& puppet) { return !puppet->IsShown(); });
  auto isChanging = [](const auto& puppet) { return puppet && puppet->Ipuppet()->IsMetamorphosing(); };
  if (std::ranges::none_of(standing, isChanging)) co_return;
  // One who is changing is enough to hide all of them, and they come back together after the last
  // has finished.
  for (const auto& puppet : standing) puppet->Hide();
  while (std::ranges::any_of(standing, isChanging)) co_await engine::NextFrame();
  // Units may vanish during the wait; Show must not be called on an empty reference.
  std::erase(standing, nullptr);
  for (const auto& puppet : standing) puppet->Show();
}
