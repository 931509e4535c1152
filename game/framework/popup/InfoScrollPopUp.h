#pragma once
#include "game/framework/popup/MessagePopUp.h"

// A long message in a scroll view.
class InfoScrollPopUp : public MessagePopUp {
public:
  // Fills it from the top; the callback serves the button and a cancel.
  InfoScrollPopUp& PopUp(const std::string& info, engine::Callback callBack = {}, bool isUnscaledTime = false);
  InfoScrollPopUp& SetHeader(const std::string& header);
  InfoScrollPopUp& HideCloseButton();
  FIELDS_ON(MessagePopUp)
};
