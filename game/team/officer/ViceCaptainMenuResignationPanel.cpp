/*
 * Lets a vice-captain give up the role after a confirmation. A tap starts the Resign routine,
 * which asks first and then hands the request to the controller.
 */
#include "game/team/officer/ViceCaptainMenuResignationPanel.h"

#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/team/TeamController.h"
#include "game/team/TeamText.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(ViceCaptainMenuResignationPanel);

void ViceCaptainMenuResignationPanel::OnInitialization() {
  _resignationButton->Initialization();
  _resignationButton->Show();
  _resignationButton->OnClickAsObservable().Subscribe(*this, [this] { engine::Start(*this, Resign()); });
}

engine::Routine ViceCaptainMenuResignationPanel::Resign() {
  if (!co_await Common::PopUp().Select(TeamText("AskResign")).Ask()) co_return;
  // This is not awaited: what follows the request is left to the two callbacks passed along, and
  // the routine ends here.
  Window()->TeamController()->ResignViceCaptain(Window()->TopLoader(), Window()->OnError());
}
