// What a BattlePuppet wears and holds, and how much of it is seen.
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/puppet/model/body/FootShadowBase.h"
#include "game/puppet/model/humanoid/HumanoidPuppetBase.h"
#include "game/puppet/model/parts/WeaponElement.h"

void BattlePuppet::SetCostume(const std::string& costumeId, CostumeCallback action) {
  if (Humanoid()) Humanoid()->SetCostume(costumeId, std::move(action));
}

void BattlePuppet::Metamorphosis(const std::string& costumeId, CostumeCallback action) {
  // The costume and its motion group change at once, also for a unit that is no humanoid, so
  // voices already look for the new costume while the model is still changing.
  _unit.CostumeId = costumeId;
  ChangeMotionGroup(costumeId);
  if (!Humanoid()) return;
  auto finish = [this, action](const std::string& result) {
    // The caller hears the result first, and the steps after it run for an error as well. The idle
    // has to follow the set-up for motion.
    action(result);
    ReInitializeSwingBone();
    _ipuppet->InitializationForMotion();
    PlayMotionGroupAnimation("idle", true);
    // The new look has new materials and attachments.
    ChangeAlpha(_alpha);
    // The unit may have been hidden while the costume was changing; hiding again covers the new
    // parts too.
    if (!_isShown) Hide();
  };
  Humanoid()->Metamorphosis(costumeId, {*this, finish});
}

void BattlePuppet::InitializationForSwingBone() { _ipuppet->InitializationForSwingBone(); }

void BattlePuppet::ReInitializeSwingBone() {
  // Does nothing while no quality is set.
  const auto& quality = Common::Data().CurrentQuality.Value();
  if (quality && quality->EffectQualitySetting.UseSwingBone) InitializationForSwingBone();
}

// Weapons

std::vector<engine::Ref<WeaponElement>> BattlePuppet::GetWeapons() const {
  return Humanoid() ? Humanoid()->GetWeapons() : std::vector<engine::Ref<WeaponElement>>();
}

void BattlePuppet::HideWeapons(float duration) {
  for (const auto& weapon : GetWeapons()) HideWeapon(weapon, duration);
}

void BattlePuppet::HideWeapon(const engine::Ref<WeaponElement>& weapon, float duration) {
  // A ramp still running would go on writing the whiteness beside the new one and could hide the
  // weapon too early.
  _weaponRamps[weapon].Stop();
  _weaponRamps[weapon] = engine::Start(*this, WhitenWeapon(weapon, duration));
}

// The weapon is taken by value because the routine outlives the call. It is tested after each
// wait, as it may vanish between frames.
engine::Routine BattlePuppet::WhitenWeapon(engine::Ref<WeaponElement> weapon, float duration) {
  for (float elapsed = 0;;) {
    co_await engine::NextFrame();
    if (!weapon) co_return;
    elapsed += engine::Time::UnscaledDelta();
    // Leaves before the division, so a duration of 0 just hides the weapon on the next frame. With
    // a duration of 0.5, the weapon is at 0.4 after 0.2 seconds.
    if (elapsed >= duration) break;
    for (MaterialSource* source : weapon->MaterialSources()) source->Additive(elapsed / duration);
  }
  weapon->Hide();
}

void BattlePuppet::ShowWeapons() {
  for (const auto& weapon : GetWeapons()) RecoverWeapon(weapon);
}

void BattlePuppet::RecoverWeapon(const engine::Ref<WeaponElement>& weapon) {
  _weaponRamps[weapon].Stop();
  // WhitenWeapon leaves the weapon at its last whiteness, so this must be undone before it is seen
  // again.
  for (MaterialSource* source : weapon->MaterialSources()) source->Additive(0);
  if (_isShown) weapon->Show();  // else it would float where one has fallen
}

// Being seen

void BattlePuppet::Show() {
  // Kept apart from the model because ComeBack, RecoverWeapon and Metamorphosis ask it whether
  // shadow, weapon or new look may appear.
  _isShown = true;
  _ipuppet->Show();
}

void BattlePuppet::Hide() {
  _isShown = false;
  _ipuppet->Hide();
}

void BattlePuppet::VisibleFootShadow(bool active) {
  if (const auto& shadow = _ipuppet->FootShadow) active ? shadow->Show() : shadow->Hide();
}

void BattlePuppet::Show(Easing easing, float duration, engine::Callback action) {
  // The model has to be on before the fade, or nothing of it would be seen. Loops and poses return
  // only once it is complete.
  Show();
  auto finish = [this, action] {
    ReplayAllLoopEffect();
    RecoverStatusEffectInfluence();
    action();
  };
  Fadein(easing, duration, {*this, finish});
}

void BattlePuppet::Hide(Easing easing, float duration, engine::Callback action) {
  // The unit counts as shown until the fade ends. If another fade starts before that, this never
  // runs and the model stays on.
  auto finish = [this, action] {
    Hide();
    action();
  };
  Fadeout(easing, duration, {*this, finish});
}

BattlePuppet& BattlePuppet::Fadein(Easing easing, float duration, engine::Callback completed) {
  return Fade(Define::Battle::Const::MinAlpha, Define::Battle::Const::MaxAlpha, easing, duration, std::move(completed));
}

BattlePuppet& BattlePuppet::Fadeout(Easing easing, float duration, engine::Callback completed) {
  return Fade(Define::Battle::Const::MaxAlpha, Define::Battle::Const::MinAlpha, easing, duration, std::move(completed));
}

BattlePuppet& BattlePuppet::Fade(float from, float to, Easing easing, float duration, engine::Callback completed) {
  // Ends the former fade first, so that its steps cannot overwrite the new alpha.
  _fadeDisposable.Dispose();
  ChangeAlpha(from);
  auto step = [=, this](float left) { ChangeAlpha(BattleUtility::GetEasingValue(easing, duration, left, from, to)); };
  auto finish = [=, this] {
    // Sets the exact end value, whatever the last step gave. It comes before the callback, which
    // may itself start another fade.
    ChangeAlpha(to);
    completed();
  };
  _fadeDisposable = BattleUtility::EveryAction(duration, step, finish, *this, /*isGameSpeed=*/true);
  return *this;
}

void BattlePuppet::ChangeAlpha(float alpha) {
  // Remembered so that Metamorphosis can put the same alpha on new materials.
  _alpha = alpha;
  // The shader value runs the other way: alpha 0.25 is a dissolve of 0.75. The shadow takes the
  // alpha as it is.
  for (const auto& material : _ipuppet->Materials()) material->SetFloat("_Dissolve", 1 - alpha);
  if (const auto& shadow = _ipuppet->FootShadow) shadow->Dissolve(alpha);
}

void BattlePuppet::StartOutlineBlink(engine::Color color, float startWidth, float minWidth, float maxWidth,
                                     float speed) {
  _ipuppet->StartOutlineBlink(_ipuppet->Materials(), color, startWidth, minWidth, maxWidth, speed);
}

void BattlePuppet::EndOutlineBlink() { _ipuppet->EndOutlineBlink(); }
