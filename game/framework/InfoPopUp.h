#pragma once
#include "game/framework/PopUp.h"

// A message with one button.
class InfoPopUp : public PopUp {
public:
  static constexpr const char* DefaultHeaderText = "確認";

  engine::Ref<engine::RichText> HeaderText;
  engine::Ref<engine::Label> InfoText;
  engine::Ref<engine::RichText> ConfirmButtonText;
  engine::Callback ConfirmCallBack;
  engine::Callback CloseCallBack;

  using PopUp::Show;
  void Initialization() override;
  void Show() override;
  // Puts the header and the button's text back.
  void OnHide() override;

  // Fills it; the callback serves the button and a cancel.
  InfoPopUp& PopUp(const std::string& info, engine::Callback callBack = {}, bool isUnscaledTime = false);
  InfoPopUp& SetWidth(float width);
  InfoPopUp& SetHeader(const std::string& header);
  InfoPopUp& HideCloseButton();
  InfoPopUp& SetConfirmButtonText(const std::string& text);
  InfoPopUp& SetBgAlpha(float alpha);
  engine::Ref<SimpleButton> ConfirmButton() const { return _confirmButton; }

private:
  engine::Ref<engine::Image> _backGround;
  engine::Ref<SimpleButton> _confirmButton;
  FIELDS_ON(::PopUp, _backGround, HeaderText, InfoText, _confirmButton, ConfirmButtonText)
};
