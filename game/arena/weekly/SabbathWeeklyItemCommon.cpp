/*
 * Grows one reward item after a delay, flashes it at a time worked out beforehand, and shrinks it
 * away.
 */
#include "game/arena/weekly/SabbathWeeklyItemCommon.h"

#include "game/arena/weekly/SabbathWeeklyMotion.h"
#include "game/widgets/item/CommonFlash.h"

REGISTER(SabbathWeeklyItemCommon);

void SabbathWeeklyItemCommon::OnInitialization() {
  ClientMoukoCell::OnInitialization();
  _itemObject->SetLocalScale({0, 0, 0});
}

void SabbathWeeklyItemCommon::ShowWithDelayFrame(int delayFrame) {
  _growing = engine::Start(*this, GrowLater(delayFrame));
}

engine::Routine SabbathWeeklyItemCommon::GrowLater(int delayFrame) {
  co_await engine::Seconds(SabbathWeeklyMotion::Seconds(delayFrame));
  co_await SabbathWeeklyMotion::Grow(*this, _itemObject, _scaleFrame);
}

engine::Stream<> SabbathWeeklyItemCommon::SetEffectAnimation(int countItem, int delayNextFrame, int numSelf) {
  // With 5 frames between items, 10 to grow, 3 items and an extra 8, item 0 flashes at -5 + 40 + 8
  // = 43, item 1 at 48 and item 2 at 53.
  int frames = delayNextFrame * (numSelf - 1) + _scaleFrame * (countItem + 1) + _delayEffectFrame;
  engine::Timer(SabbathWeeklyMotion::Seconds(frames)).Subscribe(*this, [this] {
    CommonFlash::PlayMiddle(*this, Transform());
    _flashed.Next();
  });
  return _flashed;
}

void SabbathWeeklyItemCommon::OnShrinkImage() {
  // Also ends a start that is still waiting out its delay.
  _growing.Stop();
  engine::Start(*this, SabbathWeeklyMotion::ShrinkAway(*this, _itemObject, _scaleFrame));
}
