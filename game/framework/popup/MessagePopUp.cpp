/*
 * Gives message popups their two ways out: the confirm button hides with one callback, a cancel
 * with the other. Initialization wires both once, while Fill replaces the message and the
 * callbacks for each use.
 */
#include "game/framework/popup/MessagePopUp.h"

#include "engine/text/Label.h"
#include "engine/text/RichText.h"
#include "game/core/define/PopUp.h"
#include "game/widgets/button/SimpleButton.h"

void MessagePopUp::Initialization() {
  if (Initialized) return;
  PopUp::Initialization();
  _confirmButton->Initialization();
  // The callback is read at the press, not when subscribing, so the one from the latest Fill runs.
  _confirmButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Hide(ConfirmCallBack); });
  OnCancelAsObservable().Subscribe(*this, [this] { Hide(CloseCallBack); });
}

void MessagePopUp::Show() {
  PopUp::Show();
  _confirmButton->Show();
}

void MessagePopUp::OnHide() { HeaderText->SetText(DefaultHeaderText); }

void MessagePopUp::Fill(const std::string& info, engine::Callback confirmCallBack, engine::Callback closeCallBack,
                        bool isUnscaledTime) {
  InfoText->SetText(info);
  ConfirmButtonText->SetText(Define::PopUp::Info::ConfirmButtonDefaultText);
  ConfirmCallBack = std::move(confirmCallBack);
  CloseCallBack = std::move(closeCallBack);
  // Set before Show, because the animation picks its clock when it starts.
  IsUnscaledTime = isUnscaledTime;
  if (CloseButton()) CloseButton()->Show();
}
