/*
 * Writes a number of users and its maximum into two separate texts, as plain digits.
 */
#include "game/team/list/TeamUserNumberPanel.h"

#include "engine/text/TextGraphic.h"

REGISTER(TeamUserNumberPanel);

void TeamUserNumberPanel::SetData(int userNumber, int maxUserNumber) {
  _userNumberText->SetText(std::to_string(userNumber));
  _maxUserNumberText->SetText(std::to_string(maxUserNumber));
}
