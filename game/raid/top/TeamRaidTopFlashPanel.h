#pragma once
#include "game/framework/component/SimplePanel.h"

// A colour over the backdrop, which the shows fade in and out.
class TeamRaidTopFlashPanel : public SimplePanel {
public:
  void OnInitialization() override { SetColor({0, 0, 0, 0}); }

  TeamRaidTopFlashPanel& SetColor(engine::Color color);
  // Of the layout's colour.
  TeamRaidTopFlashPanel& SetAlpha(float alpha);
  // Ends after its time, also when another fade has replaced it.
  engine::Routine PlayFadeAnimation(engine::Color target, float duration, float delaySec);

private:
  engine::Ref<engine::Image> _flashImage;
  FIELDS_ON(SimplePanel, _flashImage)
};
