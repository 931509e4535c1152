/*
 * Connects the own profile's edit buttons with their popups and the controller. Name and
 * introduction open an input popup at once, filled with the present text, and the favourite card
 * opens its own popup directly. Icon and epithet first ask the server for the choices, and the
 * popup opens when that answer reaches MyProfileData. Changes come back through MyProfile, whose
 * listener redraws the panel.
 */
#include "game/team/profile/MyProfilePanel.h"

#include "game/core/define/Profile.h"
#include "game/core/define/Text.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InputTextPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/WindowBase.h"
#include "game/team/profile/AkaSettingPopup.h"
#include "game/team/profile/FavoriteCardSettingPopup.h"
#include "game/team/profile/MyProfileController.h"
#include "game/team/profile/MyProfileData.h"
#include "game/team/profile/MyProfilePopupScreen.h"
#include "game/team/profile/ProfileDetailPanel.h"
#include "game/team/profile/SelectUserIconPopup.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(MyProfilePanel);

void MyProfilePanel::OnInitialization() {
  ProfilePanelBase::OnInitialization();
  // These three come before the Subscribe calls, which use them straight away.
  _data = RootWindow->GetData<MyProfileData>();
  _controller = RootWindow->GetController<MyProfileController>();
  _popups = RootWindow->GetScreen<MyProfilePopupScreen>();
  SubscribeName();
  SubscribeIntroduction();
  SubscribeIcon();
  SubscribeAka();
  _favoriteSettingButton->Initialization();
  _favoriteSettingButton->OnClickAsObservable().Subscribe(*this, [this] { ClickSetFavoriteCardButton(); });
  // Redraws for the first load as well as for later changes. The second profile is empty and the
  // scouted flag false, since the player is looking at their own profile.
  _data->MyProfile.Changes().Subscribe(*this, [this] { SetData(_data->Profile(), {}, false); });
}

void MyProfilePanel::OnShow() {
  ProfilePanelBase::OnShow();
  _favoriteSettingButton->Show();
}

void MyProfilePanel::SubscribeName() {
  using namespace Define::MyProfile;
  // The checks are set before Build, and the edited text is listened to once here rather than at
  // each opening, so reopening the popup does not send a name twice.
  _popups->EditUserNamePopup
      ->SetOverValidation(Parameter::EditUserNameCharacterLimit, Parameter::EditUserNamemaxCount,
                          TextKey::EditInputLengthOver)
      .SetEmptyValidation(TextKey::InputUserNameEmptyError)
      .Build()
      .EditTextObservable()
      .Subscribe(*this, [this](const std::string& name) { _controller->ExecuteSetUserName(name); });
  DetailPanel().OnClickNameEditButtonAsObservable().Subscribe(*this, [this] {
    // The default is read at the click, so the popup starts from the latest name, including one
    // changed since the window opened.
    Common::PopUp().Custom(_popups->EditUserNamePopup).SetDefaultValue(_data->Profile()->UserName).Show();
  });
}

void MyProfilePanel::SubscribeIntroduction() {
  using namespace Define::MyProfile;
  // Unlike the name, the introduction gets no check for empty input; ProfileDetailPanel has a
  // separate object to show for an empty one.
  _popups->EditCommentPopUp
      ->SetOverValidation(Parameter::EditIntroductionCharacterLimit, Parameter::EditIntroductionmaxCount,
                          TextKey::EditInputLengthOver)
      .Build()
      .EditTextObservable()
      .Subscribe(*this, [this](const std::string& comment) { _controller->ExecuteSetIntroduction(comment); });
  DetailPanel().OnClickCommentEditButtonAsObservable().Subscribe(*this, [this] {
    Common::PopUp().Custom(_popups->EditCommentPopUp).SetDefaultValue(_data->Profile()->UserIntroduction).Show();
  });
}

void MyProfilePanel::SubscribeIcon() {
  DetailPanel().OnClickUserIconButtonAsObservable().Subscribe(*this, [this] { _controller->GetMyProfileIconList(); });
  // The popup opens from the answer, not from the click, so its list is there when it is drawn. It
  // also gets the present icon's asset name to compare with.
  _data->MyProfileIcon.Changes().Subscribe(*this, [this](const auto& owned) {
    Common::PopUp()
        .Custom(_popups->SelectUserIconPopup)
        .SetData(owned->IconList, _data->Profile()->UserIconAssetName)
        .Show();
  });
}

void MyProfilePanel::SubscribeAka() {
  DetailPanel().OnClickAkaSettingButtonAsObservable().Subscribe(*this, [this] { _controller->GetKeywordList(); });
  // The keyword list itself is not passed on here. The popup gets the profile, whose epithet it
  // copies for editing.
  _data->KeywordList.Changes().Subscribe(
      *this, [this] { Common::PopUp().Custom(_popups->AkaSettingPopup).SetData(_data->Profile()).Show(); });
}

void MyProfilePanel::ClickSetFavoriteCardButton() {
  Common::PopUp().Custom(_popups->FavoriteCardSettingPopup).SetData().Show();
}
