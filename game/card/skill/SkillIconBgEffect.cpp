/*
 * Moves the light from its start to its end position, then starts over when the time is up.
 */
#include "game/card/skill/SkillIconBgEffect.h"

#include "engine/object/Transform.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/core/ObservableUtility.h"

REGISTER(SkillIconBgEffect);

void SkillIconBgEffect::PlayBgEffectAnimation() {
  // Ends a slide still running, so that two never move the same transform.
  _bgEffectAnimDisposable.Clear();
  if (!_bgEffectRectTransform) return;
  _bgEffectRectTransform->SetAnchoredPosition(_bgEffectStartPosition);
  auto slide = [this](float elapsed) {
    // The easing gets the time left: with a duration of 1 and 0.25 elapsed, it is 0.75.
    float progress =
        BattleUtility::GetEasingValue(_bgEffectEasingKind, _bgEffectDuration, _bgEffectDuration - elapsed, 0, 1);
    _bgEffectRectTransform->SetAnchoredPosition(engine::Lerp(_bgEffectStartPosition, _bgEffectEndPosition, progress));
  };
  _bgEffectAnimDisposable.Subscribe(ObservableUtility::StopWatch(_bgEffectDuration), *this, slide, {},
                                    [this] { PlayBgEffectAnimation(); });
}
