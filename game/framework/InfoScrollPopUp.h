#pragma once
#include "game/framework/PopUp.h"

// A long message in a scroll view.
class InfoScrollPopUp : public PopUp {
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
  // Puts the header back.
  void OnHide() override;

  // Fills it; the callback serves the button and a cancel.
  InfoScrollPopUp& PopUp(const std::string& info, engine::Callback callBack = {}, bool isUnscaledTime = false);
  InfoScrollPopUp& SetHeader(const std::string& header);
  InfoScrollPopUp& HideCloseButton();
  engine::Ref<SimpleButton> ConfirmButton() const { return _confirmButton; }

private:
  engine::Ref<SimpleButton> _confirmButton;
  FIELDS_ON(::PopUp, HeaderText, InfoText, _confirmButton, ConfirmButtonText)
};
