/*
 * Takes a serial code from the player and sends it. The OK button starts Send, which turns away an
 * empty field, waits for the controller and reports the outcome. A refused code leaves the popup
 * open, so that it can be corrected.
 */
#include "game/services/other/serial/SerialCodePopup.h"

#include "engine/ui/InputField.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/services/other/serial/SerialCodeController.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(SerialCodePopup);

void SerialCodePopup::OnInitialization() {
  _controller->Initialization();
  _okButton->Initialization();
  _okButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { engine::Start(*this, Send()); });
}

void SerialCodePopup::OnShow() {
  _okButton->Show();
  // Clears the code typed the last time.
  _input->SetText("");
}

engine::Routine SerialCodePopup::Send() {
  if (_input->Text().empty()) co_return Common::PopUp().Info(_emptyText).Show();
  // Lasts until the routine ends, so a second tap cannot send the code again during the wait.
  Hold lock = Hold::Button(_okButton);
  bool isAccepted = *co_await _controller->Entry(_input->Text());
  Common::PopUp().Info(isAccepted ? _acceptedText : _refusedText).Show();
  if (isAccepted) Hide();
}
