/*
 * Fills the ring up to a boss's point, at once or as an eased animation. The points come from the
 * layout, as ring segments need not be equally long. Both images share the single run _fill, so
 * starting either animation stops the other where it is.
 */
#include "game/raid/top/TeamRaidTopCirclePanel.h"

#include "engine/ui/Image.h"

REGISTER(TeamRaidTopCirclePanel);

TeamRaidTopCirclePanel& TeamRaidTopCirclePanel::SetCircle(int index) {
  _selectedIndex = index;
  _fillImage->SetFill(_pointHolderList.at(index).FillPoint);
  return *this;
}

TeamRaidTopCirclePanel& TeamRaidTopCirclePanel::FillBoth(float fill) {
  _fillImage->SetFill(fill);
  _baseFillImage->SetFill(fill);
  return *this;
}

void TeamRaidTopCirclePanel::PlayAnimationOnce(float delaySec) {
  PlayFillAnimation(_fillImage, _selectedIndex, _selectedIndex + 1, delaySec);
}

void TeamRaidTopCirclePanel::PlayBaseFillAnimationOnce(float delaySec) {
  PlayFillAnimation(_baseFillImage, 0, static_cast<int>(_pointHolderList.size()) - 1, delaySec);
}

void TeamRaidTopCirclePanel::PlayFillAnimation(const engine::Ref<engine::Image>& target, int fromIndex, int toIndex,
                                               float delaySec) {
  // The index wraps round: with five points, the step after point 4 leads to point 0.
  auto point = [this](int index) { return _pointHolderList[index % _pointHolderList.size()].FillPoint; };
  _fill.Stop();
  _fill = engine::Start(*this, Fill(target, point(fromIndex), point(toIndex), delaySec));
}

engine::Routine TeamRaidTopCirclePanel::Fill(engine::Ref<engine::Image> target, float from, float to, float delaySec) {
  co_await engine::Seconds(delaySec);
  // With 0.8 s and EaseOutQuad, 0.4 s is half the time but already three quarters of the way.
  for (float time = engine::Time::Delta(); time < _fillTime; time += engine::Time::Delta()) {
    target->SetFill(EasingUtility::GetEasingFunc(_fillEasingKind)(from, to, time / _fillTime));
    co_await engine::NextFrame();
  }
  // The loop stops short of the full time, so the exact end is set here; a fill time of 0 comes
  // straight to it.
  target->SetFill(to);
}
