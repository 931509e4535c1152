/*
 * Plays a battle's camera work on a gallery page. Cast runs a spell from the first figure to the
 * last, with the camera, the text, the hit and the clean-up in one routine; Shake runs the camera
 * noise in another. The two runs are kept apart, so a shake can happen during a spell. OnStart
 * must have prepared the controller before a command arrives.
 */
#include "game/gallery/GalleryCameraWork.h"

#include "game/battle/direction/camera/CameraEffectPlayer.h"
#include "game/puppet/model/base/PuppetBase.h"
#include "game/stage/camera/CameraTimelineController.h"

REGISTER(GalleryCameraWork);

void GalleryCameraWork::OnStart() {
  _controller->Initialization();
  _controller->Show();
  _controller->SetFixedPointCameraGroup(Define::Timeline::BattleStartCameraKind::Humanoid);
}

void GalleryCameraWork::Cast(const std::string& camera) {
  // A second cast during a spell is ignored, so text, effect and bystanders belong to one run at a
  // time. Any word other than "dynamic" gives the fixed camera.
  if (!_spell.IsRunning()) _spell = engine::Start(*this, PlaySpell(camera == "dynamic"));
}

engine::Routine GalleryCameraWork::PlaySpell(bool isDynamic) {
  using Kind = Define::Puppet::PuppetKind;
  using LookAtKind = VirtualCameraGroupController::LookAtKind;
  // The page needs at least one place; with exactly one, the figure is both user and target.
  engine::Ref<IPuppet> user = Page().Places().at(0)->Puppet, target = Page().Places().back()->Puppet;
  CameraSetting setting =
      _controller->GetCameraTimelineSetting({Define::Battle::PlayerKind::Ally, Kind::BurstPuppet}, Kind::SimplePuppet,
                                            Define::Timeline::DirectionSkillKind::Magic);
  // The timeline and its two targets are set before Play starts it.
  _controller->SetCameraTimeline(setting, isDynamic);
  _controller->SetLookAtAndFollow(user->Transform(), LookAtKind::User);
  _controller->SetLookAtAndFollow(target->Transform(), LookAtKind::Target);
  if (isDynamic) {
    // The dynamic camera can hide and show the figures in between through these callbacks; the
    // fixed one gets none.
    _controller->SetFadeAction({*this, [this] { ShowBystanders(false); }}, {*this, [this] { ShowBystanders(true); }});
  }
  Page().Say(_spellText);
  _controller->Play();
  user->PlayMagic({}, true, 0);

  co_await engine::Seconds(_hitTime);
  target->PlayDamage({}, true, 0);
  // A copy below the target, so it follows the figure and the template stays unused for the next
  // spell.
  engine::Ref<engine::SceneObject> effect = engine::Clone(_hitEffect, target->Transform());
  effect->SetActive(true);
  co_await _controller->FinishedSubject();
  engine::Destroy(effect);
  // Shown again at the end in any case, so nobody stays hidden whatever the fade callbacks did.
  ShowBystanders(true);
  Page().Say("");
}

void GalleryCameraWork::ShowBystanders(bool isShown) {
  std::vector<GalleryPage::Place*> places = Page().Places();
  // Leaves out the first and the last: of 5 places, 1, 2 and 3 are switched. Writing i + 1 < size
  // avoids the wrap of size - 1 on an empty page.
  for (size_t i = 1; i + 1 < places.size(); i++) isShown ? places[i]->Puppet->Show() : places[i]->Puppet->Hide();
}

void GalleryCameraWork::Shake(const std::string& noise) {
  // Otherwise the earlier run would stop the new noise too soon: with a shake time of 1 second and
  // a second call at 0.6, the noise would end at 1.0 instead of 1.6.
  _shake.Stop();
  _shake = engine::Start(*this, PlayShake(noise));
}

// Takes the noise by value, since a routine can outlive the string that its caller passed by
// reference.
engine::Routine GalleryCameraWork::PlayShake(std::string noise) {
  _controller->SetNoise(noise, 1, 1, 1);
  co_await engine::Seconds(_shakeTime);
  _controller->StopNoise();
}

void GalleryCameraWork::CriticalLine() { _controller->CameraEffectPlayer()->PlayCriticalLine(); }
