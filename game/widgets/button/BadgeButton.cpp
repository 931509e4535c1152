/*
 * Fits a menu entry to a server record: its state opens or closes the button, its badge text goes
 * to the mark and its transition code is kept. The button is optional, so each use checks it
 * first.
 */
#include "game/widgets/button/BadgeButton.h"

#include "game/net/records/Common.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/text/MarkText.h"

void BadgeButton::Initialization() {
  if (Initialized) return;
  ComponentUiBase::Initialization();
  if (Button) Button->Initialization();
}

void BadgeButton::Show() {
  ComponentUiBase::Show();
  if (Button) Button->Show();
}

void BadgeButton::SetData(const engine::Rec<CorvaneServer::CommonButtonResponse>& data) {
  // Any kind other than Enabled, such as UnderMaintenance, closes the button.
  if (Button) Button->SetInteractable(data->StateKind == CorvaneServer::CommonButtonStateKind::Enabled);
  SetBadgeText(data->BadgeText);
  TransitionCode = data->TransitionCode;
}

void BadgeButton::SetBadgeText(const std::string& text) { ShowMarkText(_badgeObject, _badgeText, text); }

REGISTER(BadgeButton);
