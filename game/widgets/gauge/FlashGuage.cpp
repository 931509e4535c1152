/*
 * Colours the bar on each change of CurrentValue and, from the moment its amount reaches the
 * total, blends the colour anew every frame until it falls below.
 */
#include "game/widgets/gauge/FlashGuage.h"

#include "engine/app/Time.h"
#include "engine/ui/Image.h"

namespace Corvane::Framework {

void FlashGuage::Initialization() {
  if (Initialized) return;
  _gaugeImage = SceneObject()->Get<engine::Image>();
  CurrentValue.Subscribe(*this, [this](float value) {
    // The plain colour comes first: when the value drops below the total, IsFlash ends the
    // flashing and this colour is what stays.
    SetColor(value);
    IsFlash.Set(std::abs(value / TotalValue.Value()) >= 1);
  });
  IsFlash.Changes().Subscribe(*this, [this](bool isFlash) {
    if (isFlash) ColorGradation();
  });
  SimpleGauge::Initialization();
}

void FlashGuage::SetColor(float value) {
  _currentColor = value < 0 ? _negativeColor : _positiveColor;
  _gaugeImage->SetColor(_currentColor);
}

void FlashGuage::ColorGradation() {
  auto whileFull = engine::EveryFrame().TakeWhile([this] { return IsFlash.Value(); });
  _gaugeDisposable.Subscribe(whileFull, *this, [this] { Flash(); });
}

void FlashGuage::Flash() {
  auto ease = EasingUtility::GetEasingFunc(_flashEasingKind);
  // Starts over every _flashTime: with 2.2 and a Speed of 1, 3.3 seconds after the scene's load
  // give 1.1 and a progress of 0.5.
  float seconds = static_cast<float>(std::fmod(engine::Time::SinceSceneLoad(), _flashTime));
  float progress = Speed * seconds / _flashTime;
  auto blend = [&](float from, float to) { return ease(from, to, progress); };
  _gaugeImage->SetColor({blend(_defaultColor.R, _currentColor.R), blend(_defaultColor.G, _currentColor.G),
                         blend(_defaultColor.B, _currentColor.B)});
}

REGISTER(FlashGuage);

}  // namespace Corvane::Framework
