#pragma once
#include "game/event/box/BoxGachaEventPart.h"
#include "game/framework/component/SimplePanel.h"
#include "game/widgets/fwd.h"

// The three tabs, the period, the caution, and the hint at what opens next. After the period only the gacha is left.
class BoxGachaEventNavigationPanel : public BoxGachaEventPart<SimplePanel> {
public:
  using PanelKind = Define::BoxGachaEvent::PanelKind;

  void OnInitialization() override;
  void OnShow() override;
  void SetData(const CorvaneServer::BoxGachaEventTopResponse& top);
  // An empty one leaves the last.
  void SetNextActionText(const std::string& value);
  // Wants that panel, and asks for what it shows.
  void Choose(PanelKind kind);

private:
  void SubscribeTab(ToggleButton& tab, PanelKind kind);
  void SetButtonState();

  engine::Ref<engine::TextGraphic> _deadlineText, _nextActionText;
  engine::Ref<SimpleButton> _cautionButton;
  engine::Ref<ToggleButton> _questButton, _bossButton, _gachaButton;
  engine::Ref<engine::SceneObject> _nextActionContainer;
  bool _isEnabledBoss = false, _isInPeriod = true;

  FIELDS_ON(SimplePanel, _deadlineText, _nextActionText, _cautionButton, _questButton, _bossButton, _gachaButton,
            _nextActionContainer)
};
