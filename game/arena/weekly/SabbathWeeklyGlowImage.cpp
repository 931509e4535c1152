/*
 * Moves an image's alpha up and down between 0 and 1 by the time passed.
 */
#include "game/arena/weekly/SabbathWeeklyGlowImage.h"

#include "engine/math/Numbers.h"
#include "engine/ui/Image.h"
#include "game/arena/weekly/SabbathWeeklyMotion.h"

REGISTER(SabbathWeeklyGlowImage);

void SabbathWeeklyGlowImage::SetGlow() {
  _glowing.Subscribe(engine::EveryFrame(), *this, [this] {
    float step = engine::Time::Delta() / SabbathWeeklyMotion::Seconds(_alphaFrame);
    float alpha = _alphaImage->Color().A + (_isRising ? step : -step);
    // Set by the end that was passed, not flipped: 1.4 always means falling from here.
    if (alpha < 0 || alpha > 1) _isRising = alpha < 0;
    _alphaImage->SetAlpha(engine::Clamp(alpha, 0.f, 1.f));
  });
}
