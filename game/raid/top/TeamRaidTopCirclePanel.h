#pragma once
#include <vector>

#include "game/core/EasingUtility.h"
#include "game/framework/component/SimplePanel.h"

// The ring behind the bosses: a base, and on it the way up to the present boss.
class TeamRaidTopCirclePanel : public SimplePanel {
public:
  struct PointHolder {
    float FillPoint = 0;
    FIELDS(FillPoint)
  };

  TeamRaidTopCirclePanel& SetCircle(int index);
  TeamRaidTopCirclePanel& SetReadyFullFilled() { return FillBoth(1); }
  TeamRaidTopCirclePanel& SetReadyBaseFillAnimation() { return FillBoth(0); }
  // The way grows to the point after the one that is set; the base from the first point to the last.
  void PlayAnimationOnce(float delaySec);
  void PlayBaseFillAnimationOnce(float delaySec);

private:
  TeamRaidTopCirclePanel& FillBoth(float fill);
  // In place of the running one.
  void PlayFillAnimation(const engine::Ref<engine::Image>& target, int fromIndex, int toIndex, float delaySec);
  engine::Routine Fill(engine::Ref<engine::Image> target, float from, float to, float delaySec);

  engine::Ref<engine::Image> _fillImage, _baseFillImage;
  std::vector<PointHolder> _pointHolderList;
  EasingUtility::EasingKind _fillEasingKind = EasingUtility::EasingKind::EaseOutQuad;
  float _fillTime = 0.8f;  // seconds
  int _selectedIndex = 0;
  engine::Run _fill;
  FIELDS_ON(SimplePanel, _fillImage, _baseFillImage, _pointHolderList, _fillEasingKind, _fillTime)
};
