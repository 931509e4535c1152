#pragma once
#include "game/framework/popup/MessagePopUp.h"

// A message with one button.
class InfoPopUp : public MessagePopUp {
public:
  // Puts the header, the button's text and the background back.
  void OnHide() override;

  // Fills it; the callback serves the button and a cancel.
  InfoPopUp& PopUp(const std::string& info, engine::Callback callBack = {}, bool isUnscaledTime = false);
  InfoPopUp& SetWidth(float width);
  InfoPopUp& SetHeader(const std::string& header);
  InfoPopUp& HideCloseButton();
  InfoPopUp& SetConfirmButtonText(const std::string& text);
  InfoPopUp& SetBgAlpha(float alpha);

protected:
  static constexpr float DefaultWidth = 500;

private:
  engine::Ref<engine::Image> _backGround;
  FIELDS_ON(MessagePopUp, _backGround)
};
