#pragma once
#include "game/framework/window/ScreenBase.h"

class TeamDetailPopup;
class TeamIconSelectPopup;
class UserFilterPopup;

// Makes the popups of the team window from the templates in its fields, and sends what is typed into them.
class TeamPopupScreen : public ScreenBase {
public:
  engine::Ref<::TeamDetailPopup> TeamDetailPopup;
  engine::Ref<InputTextPopUp> TeamInputTextNotifyPopUp, TeamInputTextIntroductionPopUp, TeamInputTextNamePopUp;
  engine::Ref<::TeamIconSelectPopup> TeamIconSelectPopup;
  engine::Ref<InputTextPopUp> InputTextUserNameSearchPopUp, InputTextUserIdSearchPopUp;
  engine::Ref<::UserFilterPopup> UserFilterPopup;
  engine::Ref<InputTextPopUp> InputTextTeamNameSearchPopUp, InputTextTeamIdSearchPopUp;

  void OnInitialization() override;

  // Asks the server for the icons first.
  void OpenIconSelect();
  // One of the popups above, with that text in its field.
  static void OpenInput(const engine::Ref<InputTextPopUp>& popUp, const std::string& text = "");

private:
  struct InputLimits {
    int Typed, Accepted;  // in 16-bit units
  };

  void MakeInput(engine::Ref<InputTextPopUp>& popUp, InputLimits limits, engine::Handler<std::string> onAccepted);
  void MakeSettingInputs();
  void MakeSearchInputs();

  FIELDS_ON(ScreenBase, TeamDetailPopup, TeamInputTextNotifyPopUp, TeamInputTextIntroductionPopUp,
            TeamInputTextNamePopUp, TeamIconSelectPopup, InputTextUserNameSearchPopUp, InputTextUserIdSearchPopUp,
            UserFilterPopup, InputTextTeamNameSearchPopUp, InputTextTeamIdSearchPopUp)
};
