#pragma once
#include "game/framework/popup/MessagePopUp.h"

// A message with one button.
class InfoPopUp : public MessagePopUp {
public:
  // Puts the header, the button's text, the background and the figure back.
  void OnHide() override;

  // Fills it; the callback serves the button and a cancel.
  InfoPopUp& PopUp(const std::string& info, engine::Callback callBack = {}, bool isUnscaledTime = false);
  InfoPopUp& SetWidth(float width);
  InfoPopUp& SetHeader(const std::string& header);
  InfoPopUp& HideCloseButton();
  InfoPopUp& SetConfirmButtonText(const std::string& text);
  InfoPopUp& SetBgAlpha(float alpha);
  // Who looks over its upper edge: the name of a download.
  InfoPopUp& SetFigure(const std::string& assetName);

protected:
  static constexpr float DefaultWidth = 500;

private:
  engine::Ref<engine::Image> _backGround;
  engine::Ref<ImageLoader> _figure;
  FIELDS_ON(MessagePopUp, _backGround, _figure)
};
