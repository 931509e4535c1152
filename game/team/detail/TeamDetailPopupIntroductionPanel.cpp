/*
 * Shows the introduction of the own team and lets officers open the input popup for it. The text
 * label also serves as the source for editing.
 */
#include "game/team/detail/TeamDetailPopupIntroductionPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/net/records/Teams.h"
#include "game/team/TeamData.h"
#include "game/team/TeamPopupScreen.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(TeamDetailPopupIntroductionPanel);

void TeamDetailPopupIntroductionPanel::OnInitialization() {
  _teamIntroductionTextButton->Initialization();
  _teamIntroductionTextButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { ClickIntroductionEditButton(); });
}

void TeamDetailPopupIntroductionPanel::SetData(const CorvaneServer::TeamResponse& response) {
  // Set again with each response, so a change of the player's role shows or hides the button.
  _teamIntroductionTextButton->SetVisible(Window()->TeamData()->IsOfficer());
  _teamIntroductionText->SetText(response.Team->TeamIntroduction);
}

void TeamDetailPopupIntroductionPanel::ClickIntroductionEditButton() {
  // The input starts with the text on show, so the player edits it instead of typing it anew.
  TeamPopupScreen::OpenInput(Window()->TeamPopupScreen()->TeamInputTextIntroductionPopUp,
                             _teamIntroductionText->Text());
}
