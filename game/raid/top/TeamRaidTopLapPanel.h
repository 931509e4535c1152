#pragma once
#include "game/framework/component/SimplePanel.h"

// The banner of a new lap, seen only while its clip plays.
class TeamRaidTopLapPanel : public SimplePanel {
public:
  void SetData(int lap);
  void PlayAnimationOnce(float delaySec);

private:
  engine::Routine PlayLapPanelAnimation(float delaySec);

  float _delaySecLapPanelAnimation = 0, _delaySecSe = 0;
  engine::Ref<engine::TextGraphic> _lapText;
  FIELDS_ON(SimplePanel, _delaySecLapPanelAnimation, _delaySecSe, _lapText)
};
