/*
 * Counts the time of the frames while the gauge is shown, fills the image in proportion and runs
 * the callback when the time is up. Hiding or deactivating it ends the count.
 */
#include "game/framework/tooltip/LongTapGauge.h"

#include "engine/app/Time.h"
#include "engine/ui/Image.h"

namespace Corvane::Framework {

void LongTapGauge::OnShow() {
  _gaugeDisposable.Subscribe(engine::EveryFrame(), *this, [this, elapsed = 0.0f]() mutable {
    // Set before the time of this frame is added, so the gauge starts at 0; 0.3 of 0.6 seconds
    // fill half.
    _gaugeImage->SetFill(elapsed / _gaugeTime);
    elapsed += engine::Time::Delta();
    if (elapsed < _gaugeTime) return;
    _gaugeDisposable.Clear();
    _callBack();
  });
}

void LongTapGauge::OnHide() { _gaugeDisposable.Clear(); }
void LongTapGauge::OnDeactivate() { _gaugeDisposable.Clear(); }

REGISTER(LongTapGauge);

}  // namespace Corvane::Framework
