/*
 * Fills and adjusts a message popup that is used again and again. PopUp sets the message, one
 * callback for both ways out and the width; the setters return the popup so that a caller can
 * chain them. OnHide takes back what such a chain may have changed, so the next use starts from
 * the defaults.
 */
#include "game/framework/popup/InfoPopUp.h"

#include "engine/text/RichText.h"
#include "engine/ui/Image.h"
#include "game/core/define/PopUp.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(InfoPopUp);

void InfoPopUp::OnHide() {
  MessagePopUp::OnHide();
  SetConfirmButtonText(Define::PopUp::Info::ConfirmButtonDefaultText);
  SetBgAlpha(1);
  if (_figure) _figure->SetSpriteDefault();
}

InfoPopUp& InfoPopUp::PopUp(const std::string& info, engine::Callback callBack, bool isUnscaledTime) {
  Fill(info, callBack, callBack, isUnscaledTime);
  // The width is reset here and not in OnHide, so a SetWidth made before PopUp is lost.
  return SetWidth(DefaultWidth);
}

InfoPopUp& InfoPopUp::SetWidth(float width) {
  RectTransform()->SetWidth(width);
  return *this;
}

InfoPopUp& InfoPopUp::SetHeader(const std::string& header) {
  HeaderText->SetText(header);
  return *this;
}

InfoPopUp& InfoPopUp::HideCloseButton() {
  if (CloseButton()) CloseButton()->Hide();
  return *this;
}

InfoPopUp& InfoPopUp::SetConfirmButtonText(const std::string& text) {
  ConfirmButtonText->SetText(text);
  return *this;
}

InfoPopUp& InfoPopUp::SetBgAlpha(float alpha) {
  if (_backGround) _backGround->SetAlpha(alpha);
  return *this;
}

InfoPopUp& InfoPopUp::SetFigure(const std::string& assetName) {
  if (_figure) _figure->Load(assetName);
  return *this;
}
