/*
 * Raises an image's alpha, holds it, lowers it again and closes.
 */
#include "game/arena/weekly/SabbathWeeklyEffectFlash.h"

#include "engine/ui/Image.h"
#include "game/arena/weekly/SabbathWeeklyMotion.h"

REGISTER(SabbathWeeklyEffectFlash);

engine::Routine SabbathWeeklyEffectFlash::SetFlash() {
  co_await SabbathWeeklyMotion::Fade(*this, _image, _flashColor.A, _flashFadeInFrame);
  _image->SetColor(_flashColor);
  // The delay includes the fade-in: 12 frames with a fade-in of 4 leave 8 to hold.
  co_await engine::Seconds(SabbathWeeklyMotion::Seconds(_flashFadeDelayFrame - _flashFadeInFrame));
  co_await SabbathWeeklyMotion::Fade(*this, _image, 0, _flashFadeOutFrame);
  Close();
}
