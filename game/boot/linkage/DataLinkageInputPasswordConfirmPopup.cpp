#include "game/boot/linkage/DataLinkageInputPasswordConfirmPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(DataLinkageInputPasswordConfirmPopup);

static constexpr const char* SavedQuestion =
    "「ユーザーID」と「連携パスワード」を保存しましたか？\n"
    "保存していない場合は、キャンセルボタンで戻って保存してください。";
static constexpr float SavedQuestionWidth = 680;

void DataLinkageInputPasswordConfirmPopup::OnInitialization() {
  _userId->SetText(Common::PlayerPrefs().MyUserId());
  OnTap(*_okButton, [this] {
    Common::PopUp().Select(SavedQuestion, {*this, [this] { Hide(); }}).SetWidth(SavedQuestionWidth).Show();
  });
}

void DataLinkageInputPasswordConfirmPopup::OnShow() { Common::PopUp().SetEnabledBackGoundButton(false); }

void DataLinkageInputPasswordConfirmPopup::OnHide() {
  SetInputPassword("");
  Common::PopUp().SetEnabledBackGoundButton(true);
}

void DataLinkageInputPasswordConfirmPopup::SetInputPassword(const std::string& password) {
  _password->SetText(password);
}
