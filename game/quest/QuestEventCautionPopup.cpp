/*
 * Fills the texts of the popup and returns the popup itself, so that calls can be chained.
 */
#include "game/quest/QuestEventCautionPopup.h"

#include "engine/text/TextGraphic.h"

REGISTER(QuestEventCautionPopup);

QuestEventCautionPopup& QuestEventCautionPopup::SetData(const std::string& info) {
  InfoText->SetText(info);
  return *this;
}

QuestEventCautionPopup& QuestEventCautionPopup::SetHeader(const std::string& header) {
  HeaderText->SetText(header);
  return *this;
}
