#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/team/profile/fwd.h"

// Each field names a template until the screen has made the popup from it.
class MyProfilePopupScreen : public ScreenBase {
public:
  engine::Ref<::AkaKeywordPopup> AkaKeywordPopup;
  engine::Ref<::AkaSettingPopup> AkaSettingPopup;
  engine::Ref<::FavoriteCardSettingPopup> FavoriteCardSettingPopup;
  engine::Ref<InputTextPopUp> EditCommentPopUp;
  engine::Ref<::SelectUserIconPopup> SelectUserIconPopup;
  engine::Ref<InputTextPopUp> EditUserNamePopup;

  void OnInitialization() override;
  FIELDS_ON(ScreenBase, AkaKeywordPopup, AkaSettingPopup, FavoriteCardSettingPopup, EditCommentPopUp,
            SelectUserIconPopup, EditUserNamePopup)
};
