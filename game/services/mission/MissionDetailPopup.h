/*
 * Declares the popup that MissionItemScroller opens from a mission's detail button.
 */
#pragma once
#include "game/framework/popup/PopUp.h"

// What exactly a mission asks.
class MissionDetailPopup : public PopUp {
public:
  void OnInitialization() override;
  // Returns the popup itself, so that a caller can set the text and go on to Show in one
  // expression.
  MissionDetailPopup& SetDetail(const std::string& detailDescription);

private:
  engine::Ref<SimpleButton> _okButton;
  engine::Ref<engine::TextGraphic> _descriptionText;
  engine::Ref<engine::ScrollView> _scrollRect;
  FIELDS_ON(PopUp, _okButton, _descriptionText, _scrollRect)
};
