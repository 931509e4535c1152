#pragma once
#include "game/framework/popup/PopUp.h"

// The notes of an event: Prefab/quest/event_caution_popup. A header that was set lasts until it is hidden.
class QuestEventCautionPopup : public PopUp {
public:
  engine::Ref<engine::TextGraphic> HeaderText, InfoText;
  std::string DefaultHeaderText;

  void OnHide() override { SetHeader(DefaultHeaderText); }
  QuestEventCautionPopup& SetData(const std::string& info);
  QuestEventCautionPopup& SetHeader(const std::string& header);

  FIELDS_ON(PopUp, HeaderText, InfoText, DefaultHeaderText)
};
