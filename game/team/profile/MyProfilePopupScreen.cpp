/*
 * Makes the popups of the profile window and labels the two text inputs, so that MyProfilePanel
 * can open them by field.
 */
#include "game/team/profile/MyProfilePopupScreen.h"

#include "game/framework/popup/InputTextPopUp.h"
#include "game/team/profile/AkaKeywordPopup.h"
#include "game/team/profile/AkaSettingPopup.h"
#include "game/team/profile/FavoriteCardSettingPopup.h"
#include "game/team/profile/SelectUserIconPopup.h"

REGISTER(MyProfilePopupScreen);

// The keywords come first: the epithet's popup takes theirs.
void MyProfilePopupScreen::OnInitialization() {
  Make(AkaKeywordPopup, AkaSettingPopup, FavoriteCardSettingPopup, EditCommentPopUp, SelectUserIconPopup,
       EditUserNamePopup);
  // Labels are set after Make, because until then the fields name templates rather than the popups
  // shown.
  EditCommentPopUp->SetHeaderText("自己紹介編集").SetPlaceHolderValue("自己紹介を入力");
  EditUserNamePopup->SetHeaderText("ユーザー名編集");
}
