/*
 * Runs the timed animations of floating pieces. StartAnimations turns a profile into separate
 * animations, and StartAfter holds each back for its delay before putting it into
 * AnimationProcessList. From then on ExecuteProcessList steps the list once a frame, and Apply
 * writes the current value to the piece. The settings must be loaded by LoadSettingFile before a
 * profile can be looked up.
 */
#include "game/battle/hud/numbers/BattleHudControllerBase.h"

#include "engine/ui/Canvas.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/battle/hud/numbers/BattleHudComponentBase.h"
#include "game/battle/hud/numbers/BattleHudFontSetting.h"
#include "game/core/LogUtility.h"
#include "game/core/ScreenUtility.h"
#include "game/framework/component/TemplateUtility.h"

namespace {

using Define::Battle::Const::MaxAlpha;
using Define::Battle::Const::MinAlpha;
using Define::Battle::Hud::HudAnimationKind;
using Define::Battle::Hud::MoveDicrectionKind;

constexpr const char* SettingFolder = "ScriptableObject/";

}  // namespace

void BattleHudControllerBase::OnInitialization() {
  Visible.Changes().Subscribe(*this, [this](bool isVisible) {
    for (const HudAnimation& animation : AnimationProcessList) {
      if (!animation.HudComponent) continue;
      animation.HudComponent->Transform()->SetPosition({0, 2 * ScreenUtility::Height(), 0});
      animation.HudComponent->SceneObject()->SetActive(isVisible);
    }
  });
  engine::EveryFrame().Subscribe(*this, [this] { ExecuteProcessList(); });
}

bool BattleHudControllerBase::LoadSettingFile() {
  using namespace Define::Battle::Const;
  // Returns false itself, so that a failed check can report, disable the controller and leave in a
  // single statement.
  auto fail = [this](const std::string& name) {
    LogUtility::LogError("LoadSettingFile " + name + " Error.");
    SetDisable(true);
    Initialized = false;
    return false;
  };
  // Both assets are checked before either member is set, so a failure in the second does not leave
  // the first one assigned. An empty table fails like a missing one, since the font lookup falls
  // back on its first row and needs one to be there.
  auto profiles = TemplateUtility::LoadDataAsset<BattleHudAnimationSetting>(SettingFolder, HudAnimationSettingFileName);
  if (!profiles || profiles->Param.empty()) return fail(HudAnimationSettingFileName);
  auto fonts = TemplateUtility::LoadDataAsset<BattleHudFontSetting>(SettingFolder, HudFontSettingFileName);
  if (!fonts || fonts->Settings.empty()) return fail(HudFontSettingFileName);
  AnimationParameter = profiles;
  FontParameter = fonts;
  return true;
}

engine::Transform& BattleHudControllerBase::InitTransform(engine::Transform& transform) {
  transform.SetLocalScale({1, 1, 1});
  transform.SetLocalRotation({});
  transform.SetLocalPosition({});
  return transform;
}

// Adds up stages that in fact overlap, so with no negative values it is at least the maximum
// below. With a fade-in of 0.2 and a fade-out of 0.3 after a delay of 0.8, and all else 0, this
// gives 1.3 while the last animation ends at 1.1.
float BattleHudControllerBase::GetAnimationTotalDuration(const AnimationParam& profile) {
  return profile.FadeInDelay + profile.FadeInDuration + profile.FadeOutDelay + profile.FadeOutDuration +
         profile.MoveStartDelay + profile.MoveDuration + profile.ScaleInStartDelay + profile.ScaleInDuration +
         profile.ScaleOutStartDelay + profile.ScaleOutDuration + profile.SpinStartDelay + profile.SpinDuration;
}

// All delays count from the same start, so the latest end decides. A move, scale or spin that is
// switched off counts as 0, whatever times its profile still holds; the fades are counted in any
// case.
float BattleHudControllerBase::GetAnimationMaxDuration(const AnimationParam& profile) {
  return std::max({profile.FadeInDelay + profile.FadeInDuration, profile.FadeOutDelay + profile.FadeOutDuration,
                   profile.MoveDirectionY >= 1 ? profile.MoveStartDelay + profile.MoveDuration : 0,
                   profile.IsScaleIn ? profile.ScaleInStartDelay + profile.ScaleInDuration : 0,
                   profile.IsScaleOut ? profile.ScaleOutStartDelay + profile.ScaleOutDuration : 0,
                   profile.IsSpin ? profile.SpinStartDelay + profile.SpinDuration : 0});
}

// The stages are not chained: each delay runs from this call. Moves and fades are switched on by a
// duration above 0, scales and the spin by their flags.
void BattleHudControllerBase::StartAnimations(const AnimationParam& profile, const Piece& piece) {
  if (profile.MoveDuration > 0) SetMoveAnimation(profile, piece);
  if (profile.IsScaleIn) {
    StartAfter(profile.ScaleInStartDelay, piece,
               {HudAnimationKind::ScaleIn, profile.ScaleInEasingKind, profile.ScaleInDuration, profile.ScaleInStartRate,
                profile.ScaleInEndRate});
  }
  if (profile.IsScaleOut) {
    StartAfter(profile.ScaleOutStartDelay, piece,
               {HudAnimationKind::ScaleOut, profile.ScaleOutEasingKind, profile.ScaleOutDuration,
                profile.ScaleOutStartRate, profile.ScaleOutEndRate});
  }
  if (profile.FadeInDuration > 0) {
    StartAfter(profile.FadeInDelay, piece,
               {HudAnimationKind::FadeIn, profile.FadeInEasingKind, profile.FadeInDuration, MinAlpha, MaxAlpha});
  }
  if (profile.FadeOutDuration > 0) {
    StartAfter(profile.FadeOutDelay, piece,
               {HudAnimationKind::FadeOut, profile.FadeOutEasingKind, profile.FadeOutDuration, MaxAlpha, MinAlpha});
  }
  if (profile.IsSpin) {
    // The value runs down from 1 to 0 and is multiplied into an angle, so the piece ends upright
    // whatever the duration.
    StartAfter(profile.SpinStartDelay, piece,
               {HudAnimationKind::Spin, profile.SpinEasingKind, profile.SpinDuration, 1, 0, profile.SpinDirection});
  }
}

void BattleHudControllerBase::SetMoveAnimation(const AnimationParam& profile, const Piece& piece) {
  auto direction = static_cast<MoveDicrectionKind>(profile.MoveDirectionY);
  HudAnimation move{HudAnimationKind::Move, profile.MoveEasingKind, profile.MoveDuration};
  // The start is taken now, not when the delay ends. From a height of 40 and with a distance of
  // 30, a move up ends at 70 and a move down at 10; without a known direction both ends stay at
  // 40.
  move.FromPosition = piece->Position();
  move.FromValue = move.ToValue = move.FromPosition.y;
  if (direction == MoveDicrectionKind::MoveUp) move.ToValue += profile.MoveDistance;
  if (direction == MoveDicrectionKind::MoveDown) move.ToValue -= profile.MoveDistance;
  if (direction == MoveDicrectionKind::MoveDest) {  // home to what it hangs on; the value is the way that is left
    move.AnimationKind = HudAnimationKind::MoveDest;
    move.FromValue = 1;
    move.ToValue = 0;
  }
  StartAfter(profile.MoveStartDelay, piece, move);
}

// The animation is a copy of its own, which the delayed action carries along until it enters the
// list.
void BattleHudControllerBase::StartAfter(float delay, const Piece& piece, HudAnimation animation) {
  animation.LeftTime = animation.Duration;
  animation.HudComponent = piece;
  auto start = [this, animation] {
    // The piece may be gone by the time the delay is over.
    if (!animation.HudComponent) return;
    // The start value is set before the piece is switched on, so that it does not appear with its
    // former alpha, scale or place. It must not be set earlier, while the delay runs: a waiting
    // fade-out would lift the alpha that a fade-in is still raising.
    Apply(animation, animation.FromValue);
    AnimationProcessList.push_back(animation);
    // Visibility is read only now, because the handler in OnInitialization reaches just the pieces
    // already in the list.
    animation.HudComponent->SceneObject()->SetActive(Visible.Value());
  };
  BattleUtility::DelayAction(delay, start, *this, true);
}

// Running animations are dropped without their end values, so the piece keeps what the last frame
// gave it.
void BattleHudControllerBase::StopAnimations(const Piece& piece) {
  std::erase_if(AnimationProcessList, [&](const HudAnimation& animation) { return animation.HudComponent == piece; });
}

void BattleHudControllerBase::ExecuteProcessList() {
  for (HudAnimation& animation : AnimationProcessList) {
    // Scaled by the battle's speed: a frame of 0.02 seconds takes 0.06 off at speed 3.
    animation.LeftTime -= engine::Time::Delta() * Speed;
    animation.IsActive = animation.HudComponent && animation.LeftTime > 0;
    if (!animation.HudComponent) continue;
    // The last step takes the end value itself, so a long frame can neither overshoot nor leave a
    // piece half faded.
    Apply(animation, animation.IsActive
                         ? BattleUtility::GetEasingValue(animation.EasingKind, animation.Duration, animation.LeftTime,
                                                         animation.FromValue, animation.ToValue)
                         : animation.ToValue);
  }
  // Removed after the loop, since erasing inside it would invalidate the iteration. Animations
  // whose piece is gone leave here too.
  std::erase_if(AnimationProcessList, [](const HudAnimation& animation) { return !animation.IsActive; });
}

void BattleHudControllerBase::Apply(const HudAnimation& animation, float value) {
  BattleHudComponentBase& piece = *animation.HudComponent;
  switch (animation.AnimationKind) {
    case HudAnimationKind::FadeIn:
    case HudAnimationKind::FadeOut:
      return piece.CanvasGroup()->SetAlpha(value);
    case HudAnimationKind::Move:
      // Only the height is written; x stays as the piece has it now.
      return piece.SetPosition({piece.Position().x, value});
    case HudAnimationKind::MoveDest:
      // Scales the whole starting offset: from (40, 20) a value of 0.25 gives (10, 5), and 0 gives
      // exactly the parent's origin.
      return piece.SetPosition(animation.FromPosition * value);
    case HudAnimationKind::ScaleIn:
    case HudAnimationKind::ScaleOut:
      return piece.SetScaleSize(value);
    case HudAnimationKind::Spin: {
      // Option picks the axis: 1 turns about y, 2 about x and all else, also the default 0, about
      // z.
      engine::Vec3 angles;
      (animation.Option == 1   ? angles.y
       : animation.Option == 2 ? angles.x
                               : angles.z) = value * Define::Battle::Const::Radial;
      return piece.Transform()->SetLocalEuler(angles);
    }
    case HudAnimationKind::None:
      return;
  }
}
