/*
 * Takes an image to a given alpha and later back to zero over the same number of frames.
 */
#include "game/arena/weekly/SabbathWeeklyFade.h"

#include "engine/ui/Image.h"
#include "game/arena/weekly/SabbathWeeklyMotion.h"

REGISTER(SabbathWeeklyFade);

void SabbathWeeklyFade::OnFade(float alpha, int frames) {
  Show();
  _fadeFrame = frames;
  _fadeIn = engine::Start(*this, SabbathWeeklyMotion::Fade(*this, _fadeImage, alpha, frames));
}

void SabbathWeeklyFade::OffFade() {
  // Both fades write the same alpha, so the first must end here.
  _fadeIn.Stop();
  engine::Start(*this, FadeOut());
}

engine::Routine SabbathWeeklyFade::FadeOut() {
  co_await SabbathWeeklyMotion::Fade(*this, _fadeImage, 0, _fadeFrame);
  Close();
}
