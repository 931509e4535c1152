/*
 * Makes the team window's popups once, at initialisation, and ties each text popup to a request,
 * so that opening one later only fills it in and shows it. An accepted text goes from the popup's
 * stream through its handler to TeamController, and a refusal goes to the window's OnError. The
 * icon popup takes the other way round: the request comes first, and its answer opens the popup.
 */
#include "game/team/TeamPopupScreen.h"

#include "game/core/define/Profile.h"
#include "game/core/define/Team.h"
#include "game/core/define/Text.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InputTextPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Profiles.h"
#include "game/net/records/Teams.h"
#include "game/team/TeamController.h"
#include "game/team/TeamWindow.h"
#include "game/team/detail/TeamDetailPopup.h"
#include "game/team/icon/TeamIconSelectPopup.h"
#include "game/team/recruit/UserFilterPopup.h"

REGISTER(TeamPopupScreen);

void TeamPopupScreen::OnInitialization() {
  MakeSettingInputs();
  Make(TeamIconSelectPopup, TeamDetailPopup, UserFilterPopup);
  MakeSearchInputs();
}

// The popup comes as a reference to the screen's own field. Make has to run first, because the
// limits and the subscription belong to the popup that is made from the template.
void TeamPopupScreen::MakeInput(engine::Ref<InputTextPopUp>& popUp, InputLimits limits,
                                engine::Handler<std::string> onAccepted) {
  Make(popUp);
  popUp->SetOverValidation(limits.Typed, limits.Accepted, Define::Team::TextKey::EditInputLengthOver).Build();
  popUp->EditTextObservable().Subscribe(*this, std::move(onAccepted));
}

void TeamPopupScreen::MakeSettingInputs() {
  using namespace Define::Team::Parameter;
  // The handlers keep the window and ask it for the controller and a new OnError callback when a
  // text arrives, not while the popups are made.
  engine::Ref<TeamWindow> window = TeamWindow::Of(*this);
  MakeInput(TeamInputTextNotifyPopUp, {EditNotificationCharacterLimit, EditNotificationMaxCount},
            [window](const std::string& text) { window->TeamController()->SetNotice(text, window->OnError()); });
  MakeInput(TeamInputTextIntroductionPopUp, {EditIntroductionCharacterLimit, EditIntroductionMaxCount},
            [window](const std::string& text) { window->TeamController()->SetIntroduction(text, window->OnError()); });
  MakeInput(TeamInputTextNamePopUp, {EditTeamNameCharacterLimit, EditTeamNameMaxCount},
            [window](const std::string& text) { window->TeamController()->SetName(text, window->OnError()); });
}

void TeamPopupScreen::MakeSearchInputs() {
  using namespace Define::Team::Parameter;
  using namespace Define::MyProfile::Parameter;
  // One pair of limits serves both id searches, so a change to the user id limits also changes
  // what the team id search accepts.
  constexpr InputLimits idLimits{EditUserIdCharacterLimit, EditUserIdMaxCount};
  engine::Ref<TeamWindow> window = TeamWindow::Of(*this);
  // Search by name and by id share one controller method. Each handler names just its own field of
  // the request, and the other fields keep their defaults.
  MakeInput(
      InputTextUserNameSearchPopUp, {EditUserNameCharacterLimit, EditUserNamemaxCount},
      [window](const std::string& text) { window->TeamController()->GetUserList({.Name = text}, window->OnError()); });
  MakeInput(InputTextUserIdSearchPopUp, idLimits, [window](const std::string& text) {
    window->TeamController()->GetUserList({.UserId = text}, window->OnError());
  });
  MakeInput(
      InputTextTeamNameSearchPopUp, {EditTeamNameCharacterLimit, EditTeamNameMaxCount},
      [window](const std::string& text) { window->TeamController()->GetTeamList({.Name = text}, window->OnError()); });
  MakeInput(InputTextTeamIdSearchPopUp, idLimits, [window](const std::string& text) {
    window->TeamController()->GetTeamList({.TeamId = text}, window->OnError());
  });
}

void TeamPopupScreen::OpenIconSelect() {
  engine::Ref<TeamWindow> window = TeamWindow::Of(*this);
  // Show stands inside the subscription because SetData needs the icons and the present pick.
  // After a refusal there is no answer, so OnError's reaction takes the place of the popup.
  window->TeamController()->GetIconList(window->OnError()).Subscribe(*this, [this](const auto& icons) {
    Common::PopUp().Custom(TeamIconSelectPopup).SetData(icons->IconList, icons->SelectedIconId).Show();
  });
}

void TeamPopupScreen::OpenInput(const engine::Ref<InputTextPopUp>& popUp, const std::string& text) {
  Common::PopUp().Custom(popUp).SetDefaultValue(text).Show();
}
