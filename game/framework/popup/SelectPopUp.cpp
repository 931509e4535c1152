/*
 * Adds a second, negative button to the info popup. Each use goes through PopUp(), which fills in
 * texts and callbacks, then through the setters, and last Show() or Ask(). The setters repeat
 * those of the base only to return this type, so a chain can go on with methods the base lacks.
 */
#include "game/framework/popup/SelectPopUp.h"

#include "engine/text/RichText.h"
#include "game/core/define/PopUp.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(SelectPopUp);

void SelectPopUp::Initialization() {
  // A second run would subscribe the button twice.
  if (Initialized) return;
  InfoPopUp::Initialization();
  _negativeButton->ButtonType = ButtonType::CancelButton;
  _negativeButton->Initialization();
  // Reads the callback at the tap, so one subscription serves every later question.
  _negativeButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Hide(NegativeCallBack); });
}

void SelectPopUp::Show() {
  InfoPopUp::Show();
  _negativeButton->Show();
}

void SelectPopUp::Cancel() {
  // Once an answer is required, a cancel does nothing at all, so neither callback is called.
  if (!_requiresAnswer) InfoPopUp::Cancel();
}

PopUpAnswer SelectPopUp::Ask() {
  PopUpAnswer answer;
  // Replaces the callbacks given to PopUp(). Closing counts as a no, so the waiting routine gets
  // an answer that way too.
  ConfirmCallBack = answer.Yes();
  NegativeCallBack = CloseCallBack = answer.No();
  return answer.From(*this);
}

SelectPopUp& SelectPopUp::PopUp(const std::string& info, engine::Callback positiveCallBack,
                                engine::Callback negativeCallBack, bool isUnscaledTime) {
  // The negative callback is copied here, because the next line still needs it and only then moves
  // it.
  Fill(info, std::move(positiveCallBack), negativeCallBack, isUnscaledTime);
  NegativeCallBack = std::move(negativeCallBack);
  // The popup is reused, so a demand from the last question must not linger. RequireAnswer()
  // therefore has to come after PopUp().
  _requiresAnswer = false;
  return SetNegativeButtonText(Define::PopUp::Select::CancelButtonDefaultText).SetWidth(DefaultWidth);
}

SelectPopUp& SelectPopUp::SetWidth(float width) {
  InfoPopUp::SetWidth(width);
  return *this;
}

SelectPopUp& SelectPopUp::SetHeader(const std::string& header) {
  InfoPopUp::SetHeader(header);
  return *this;
}

SelectPopUp& SelectPopUp::HideCloseButton() {
  InfoPopUp::HideCloseButton();
  return *this;
}

SelectPopUp& SelectPopUp::RequireAnswer() {
  _requiresAnswer = true;
  return HideCloseButton();
}

SelectPopUp& SelectPopUp::SetConfirmButtonText(const std::string& text) {
  InfoPopUp::SetConfirmButtonText(text);
  return *this;
}

SelectPopUp& SelectPopUp::SetNegativeButtonText(const std::string& text) {
  NegativeButtonText->SetText(text);
  return *this;
}
