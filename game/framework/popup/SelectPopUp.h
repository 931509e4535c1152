#pragma once
#include "game/framework/popup/InfoPopUp.h"

// A question with two answers.
class SelectPopUp : public InfoPopUp {
public:
  engine::Ref<engine::RichText> NegativeButtonText;
  engine::Callback NegativeCallBack;

  using InfoPopUp::Show;
  void Initialization() override;
  void Show() override;

  // Fills it. A cancel counts as the negative answer.
  SelectPopUp& PopUp(const std::string& info, engine::Callback positiveCallBack, engine::Callback negativeCallBack = {},
                     bool isUnscaledTime = false);
  SelectPopUp& SetWidth(float width);
  SelectPopUp& SetHeader(const std::string& header);
  SelectPopUp& HideCloseButton();
  SelectPopUp& SetConfirmButtonText(const std::string& text);
  SelectPopUp& SetNegativeButtonText(const std::string& text);

private:
  engine::Ref<SimpleButton> _negativeButton;
  FIELDS_ON(InfoPopUp, _negativeButton, NegativeButtonText)
};
