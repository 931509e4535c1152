#pragma once
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpAnswer.h"

// A question with two answers.
class SelectPopUp : public InfoPopUp {
public:
  engine::Ref<engine::RichText> NegativeButtonText;
  engine::Callback NegativeCallBack;

  using InfoPopUp::Show;
  void Initialization() override;
  void Show() override;
  void Cancel() override;
  // Shows it for a routine, in place of callbacks: if (co_await Common::PopUp().Select(text).Ask()) …
  PopUpAnswer Ask();

  // Fills it. A cancel counts as the negative answer.
  SelectPopUp& PopUp(const std::string& info, engine::Callback positiveCallBack, engine::Callback negativeCallBack = {},
                     bool isUnscaledTime = false);
  SelectPopUp& SetWidth(float width);
  SelectPopUp& SetHeader(const std::string& header);
  SelectPopUp& HideCloseButton();
  // Only its two buttons end it: no close button, no back key, no tap beside it.
  SelectPopUp& RequireAnswer();
  SelectPopUp& SetConfirmButtonText(const std::string& text);
  SelectPopUp& SetNegativeButtonText(const std::string& text);

private:
  engine::Ref<SimpleButton> _negativeButton;
  bool _requiresAnswer = false;
  FIELDS_ON(InfoPopUp, _negativeButton, NegativeButtonText)
};
