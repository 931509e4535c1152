#pragma once
#include "engine/files/Resources.h"
#include "game/core/EasingUtility.h"

// How the floating pieces move. Times are seconds at the normal game speed.
class BattleHudAnimationSetting : public engine::DataAsset {
public:
  struct AnimationParam {
    using Easing = EasingUtility::EasingKind;

    std::string Name;  // of the kind of text that it serves
    Easing FadeInEasingKind{};
    float FadeInDelay = 0, FadeInDuration = 0;
    Easing FadeOutEasingKind{};
    float FadeOutDelay = 0, FadeOutDuration = 0;
    int MoveDirectionY = 0;  // a MoveDicrectionKind
    Easing MoveEasingKind{};
    float MoveStartDelay = 0, MoveDistance = 0, MoveDuration = 0;
    bool IsScaleIn = false;
    float ScaleInStartDelay = 0, ScaleInStartRate = 1, ScaleInEndRate = 1, ScaleInDuration = 0;
    Easing ScaleInEasingKind{};
    bool IsScaleOut = false;
    float ScaleOutStartDelay = 0, ScaleOutStartRate = 1, ScaleOutEndRate = 1, ScaleOutDuration = 0;
    Easing ScaleOutEasingKind{};
    bool IsSpin = false;
    float SpinStartDelay = 0, SpinLocalDelay = 0, SpinDuration = 0;
    Easing SpinEasingKind{};
    int SpinDirection = 0;  // 1 about the upright axis, 2 about the level one, else in the plane of the screen
    FIELDS(Name, FadeInEasingKind, FadeInDelay, FadeInDuration, FadeOutEasingKind, FadeOutDelay, FadeOutDuration,
           MoveDirectionY, MoveEasingKind, MoveStartDelay, MoveDistance, MoveDuration, IsScaleIn, ScaleInStartDelay,
           ScaleInStartRate, ScaleInEndRate, ScaleInDuration, ScaleInEasingKind, IsScaleOut, ScaleOutStartDelay,
           ScaleOutStartRate, ScaleOutEndRate, ScaleOutDuration, ScaleOutEasingKind, IsSpin, SpinStartDelay,
           SpinLocalDelay, SpinDuration, SpinEasingKind, SpinDirection)
  };

  std::vector<AnimationParam> Param;

  // The first one serves all kinds that have none.
  const AnimationParam& Find(std::string_view name) const;
  FIELDS(Param)
};
