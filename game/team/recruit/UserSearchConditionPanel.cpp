/*
 * Wires three buttons to popups of the window's popup screen: the category filter, and the text
 * inputs for a name and for an id. The panel sends no request itself.
 */
#include "game/team/recruit/UserSearchConditionPanel.h"

#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Profiles.h"
#include "game/team/TeamPopupScreen.h"
#include "game/team/recruit/UserFilterPopup.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(UserSearchConditionPanel);

void UserSearchConditionPanel::OnInitialization() {
  InitializationUis({_searchConditionButton, _searchByNameButton, _searchByIdButton});
  ShowUis({_searchConditionButton, _searchByNameButton, _searchByIdButton});
  // Fetched once and captured by value in the handlers, so the popup screen must already exist
  // when the panel is initialised.
  engine::Ref<TeamPopupScreen> popUps = Window()->TeamPopupScreen();
  _searchConditionButton->OnClickAsObservable().Subscribe(
      *this, [popUps] { Common::PopUp().Custom(popUps->UserFilterPopup).Show(); });
  _searchByNameButton->OnClickAsObservable().Subscribe(
      *this, [popUps] { TeamPopupScreen::OpenInput(popUps->InputTextUserNameSearchPopUp); });
  _searchByIdButton->OnClickAsObservable().Subscribe(
      *this, [popUps] { TeamPopupScreen::OpenInput(popUps->InputTextUserIdSearchPopUp); });
}
