#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/SimplePanel.h"

// The mark of a card that earns a bonus in an event, with what the bonus is. A layout may leave out all but the icon.
class SpecialEffectCardIconPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void OnShow() override;
  void SetData(const engine::Rec<CorvaneServer::CardSpecialEffectCardResponse>& effect);
  void SetData(const engine::Rec<CorvaneServer::CardSpecialEffectCardDetailResponse>& detail);

private:
  engine::Ref<SpecialEffectCardIcon> _icon;
  engine::Ref<engine::TextGraphic> _eventIconText, _effectText;
  engine::Ref<CommonToolTip> _toolTip;
  engine::Color _goldTextColor{234 / 255.0f, 1, 2 / 255.0f, 1};
  FIELDS_ON(SimplePanel, _icon, _eventIconText, _effectText, _toolTip, _goldTextColor)
};
