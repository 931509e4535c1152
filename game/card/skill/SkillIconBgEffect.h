/*
 * Declares a looping slide between two anchored positions that starts when the component is shown.
 */
#pragma once
#include "game/card/fwd.h"
#include "game/core/EasingUtility.h"
#include "game/framework/component/ComponentUiBase.h"

// A light that slides along behind a skill's icon, again and again.
class SkillIconBgEffect : public ComponentUiBase {
public:
  void OnShow() override { PlayBgEffectAnimation(); }
  // Both OnShow and the end of each slide call this, so an override also takes over the
  // repetition.
  virtual void PlayBgEffectAnimation();

protected:
  // Without it nothing moves.
  engine::Ref<engine::RectTransform> _bgEffectRectTransform;
  engine::Vec2 _bgEffectStartPosition;
  engine::Vec2 _bgEffectEndPosition;
  float _bgEffectDuration = 1;  // seconds
  EasingUtility::EasingKind _bgEffectEasingKind = EasingUtility::EasingKind::Linear;
  // Holds the running slide, which the next start clears.
  engine::SubscriptionSlot _bgEffectAnimDisposable;
  FIELDS_ON(ComponentUiBase, _bgEffectRectTransform, _bgEffectStartPosition, _bgEffectEndPosition, _bgEffectDuration,
            _bgEffectEasingKind)
};
