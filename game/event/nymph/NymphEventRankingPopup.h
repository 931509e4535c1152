/*
 * Declares a popup that keeps its toggle buttons and list scrollers in pairs. SetData takes in the
 * rankings and returns the popup for chaining, while ShowTab is given the pair that is to be seen.
 */
#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

class NymphEventRankingListScroller;

// A tab for each ranking; each opens at the player's own row.
class NymphEventRankingPopup : public PopUp {
public:
  struct ButtonPanelHolder {
    engine::Ref<ToggleButton> Button;
    engine::Ref<NymphEventRankingListScroller> Panel;
    FIELDS(Button, Panel)
  };

  void OnInitialization() override;
  void OnShow() override;
  NymphEventRankingPopup& SetData(const CorvaneServer::NymphEventGetRankingListResponse& rankings);

private:
  void ShowTab(const ButtonPanelHolder& shown);

  std::vector<ButtonPanelHolder> _buttonPanelList;

  FIELDS_ON(PopUp, _buttonPanelList)
};
