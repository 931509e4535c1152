/*
 * Tints one image over the backdrop, at once or over time; a fade of duration 0 serves as the
 * direct setting.
 */
#include "game/raid/top/TeamRaidTopFlashPanel.h"

#include "engine/ui/Image.h"

REGISTER(TeamRaidTopFlashPanel);

TeamRaidTopFlashPanel& TeamRaidTopFlashPanel::SetColor(engine::Color color) {
  _flashImage->FadeTint(color, 0);
  return *this;
}

TeamRaidTopFlashPanel& TeamRaidTopFlashPanel::SetAlpha(float alpha) {
  engine::Color color = _flashImage->Color();
  color.A = alpha;
  return SetColor(color);
}

engine::Routine TeamRaidTopFlashPanel::PlayFadeAnimation(engine::Color target, float duration, float delaySec) {
  co_await engine::Seconds(delaySec);
  _flashImage->FadeTint(target, duration);
  // Waits for the time and not for the image, so a replaced fade still ends on schedule.
  co_await engine::Seconds(duration);
}
