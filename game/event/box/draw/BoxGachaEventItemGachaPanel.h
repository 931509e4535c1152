/*
 * Declares the panel that shows the current box and takes its content from one detail response.
 * Data comes in through SetData, which hands the part about draws and tickets to ShowDraws.
 */
#pragma once
#include "game/event/box/BoxGachaEventPart.h"
#include "game/framework/transition/TransitionFadePanelBase.h"
#include "game/gacha/GachaDetailPanel.h"
#include "game/widgets/fwd.h"

// The name is enough for the Ref below; the .cpp includes the full type.
class BoxGachaEventGachaExecuteButtonPanel;

// The current box: its picture, the player's tickets, the draws, and the ways to both lineups.
class BoxGachaEventItemGachaPanel : public BoxGachaEventPart<TransitionFadePanelBase> {
public:
  void OnInitialization() override;
  void OnShow() override;
  void SetData(const CorvaneServer::BoxGachaEventGetGachaDetailResponse& detail);

private:
  void ShowDraws(const CorvaneServer::BoxGachaEventGetGachaDetailResponse& detail);

  engine::Ref<ImageLoader> _detailImage;
  engine::Ref<BoxGachaEventGachaExecuteButtonPanel> _executeButtonPanel;
  // Held by value, not through a Ref, so it lives as long as the panel.
  GachaDetailPanel::AmountHolder _defaultAmountHolder;
  engine::Ref<SimpleButton> _currentLineupButton, _allLineupButton;
  engine::Ref<engine::TextGraphic> _currentLineupText;
  // Active while Define::IsResettable holds for the current lineup.
  engine::Ref<engine::SceneObject> _resetBadgeObject;

  FIELDS_ON(TransitionFadePanelBase, _detailImage, _executeButtonPanel, _defaultAmountHolder, _currentLineupButton,
            _allLineupButton, _currentLineupText, _resetBadgeObject)
};
