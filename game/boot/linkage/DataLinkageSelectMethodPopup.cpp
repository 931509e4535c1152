#include "game/boot/linkage/DataLinkageSelectMethodPopup.h"

#include "engine/services/GameSignIn.h"
#include "engine/text/TextGraphic.h"
#include "game/boot/MobilePlatformSignInManager.h"
#include "game/boot/linkage/DataLinkageCodeConfirmPopup.h"
#include "game/boot/linkage/DataLinkageController.h"
#include "game/boot/linkage/DataLinkageSourceUserDataConfirmPopup.h"
#include "game/core/define/Api.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/net/records/Account.h"
#include "game/net/records/Common.h"
#include "game/net/records/Profiles.h"
#include "game/net/records/Response.h"
#include "game/services/reward/SingleMoukoPopup.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(DataLinkageSelectMethodPopup);

namespace {

constexpr const char* OverwriteQuestion =
    "他の端末で既に連携している\nアカウントデータがある場合\nそちらが現在のアカウントデータに上書きされます。\n"
    "よろしいですか？";
constexpr const char* UnlinkQuestion =
    "連携を解除すると、ゲームデータを\n別の端末に引き継ぐことができなくなったり\n端末内のアプリを削除した際に\n"
    "ゲームデータが失われてしまいます";
constexpr const char* SocialUnRegisterText = "Google Play Gamesとの連携を解除しました";

// With the account's id; after a failure it ends the routine that waits for it, silently.
engine::Stream<std::string> SignInByPlatform() {
  return Common::MobilePlatformSignIn().SignInGoogleGames().Select(
      [](MobilePlatformSignInManager::SignInResult result) {
        if (result != MobilePlatformSignInManager::SignInResult::Success) throw engine::Abandoned();
        return Common::MobilePlatformSignIn().SocialUserId();
      });
}

}  // namespace

void DataLinkageSelectMethodPopup::OnInitialization() {
  OnTap(*_dataLinkageButton, [this] { Screen().CodeConfirmPopup->SetPopupTypeKind(_popupTypeKind).Open(); });
  OnTap(*_googlePlayButton, [this] { engine::Start(*this, UsePlatform()); });
  std::string_view platform = Define::Api::InformationAction::PlatformKind;
  _googleRootObject->SetActive(platform == "google");
  _appleRootObject->SetActive(platform == "apple");
}

void DataLinkageSelectMethodPopup::Refresh() {
  bool registers = _popupTypeKind == PopupTypeKind::Register;
  _attentionRegisterTextObject->SetActive(registers);
  _attentionSubmitTextObject->SetActive(!registers);
  _googlePlayLinkageText->SceneObject()->SetActive(registers);
  _googlePlayLinkageText->SetText(_isRegistered ? "連携済" : "未連携");
  _googlePlayLinkageText->SetColor(_isRegistered ? _linkedColor : _unlinkedColor);
  bool hasAccount = engine::GameSignIn::IsAvailable();
  _platformNoteText->SetActive(hasAccount);
  _noAccountText->SetActive(!hasAccount);
  _presentText->SetActive(hasAccount);
  _googlePlayButton->SetInteractable(hasAccount || (registers && _isRegistered));  // one can always part from it
}

DataLinkageSelectMethodPopup& DataLinkageSelectMethodPopup::SetPopupTypeKind(PopupTypeKind kind) {
  _popupTypeKind = kind;
  return *this;
}

DataLinkageSelectMethodPopup& DataLinkageSelectMethodPopup::SetRegistered(bool isRegistered) {
  _isRegistered = isRegistered;
  Refresh();
  return *this;
}

engine::Routine DataLinkageSelectMethodPopup::UsePlatform() {
  Hold lock = Hold::Button(_googlePlayButton);
  co_await (_popupTypeKind == PopupTypeKind::Submit ? TakeOver() : _isRegistered ? Unlink() : Link());
}

engine::Routine DataLinkageSelectMethodPopup::Link() {
  Hold dark = Common::PopUp().HoldDark();
  SelectPopUp& question = Common::PopUp().Select(OverwriteQuestion).SetHeader("アカウントデータの上書き");
  if (!co_await question.SetConfirmButtonText("上書きする").Ask()) co_return;
  std::string socialId = *co_await SignInByPlatform();
  auto linked = co_await Controller().Link(socialId);
  SetRegistered(true);
  co_await Common::PopUp().Info(DataLinkageController::CompletionText).ShowAndWait();
  if (linked->Item->Amount > 0) Common::PopUp().SingleMouko(linked->Item).SetHeader("データ連携設定完了報酬").Show();
}

engine::Routine DataLinkageSelectMethodPopup::Unlink() {
  Hold dark = Common::PopUp().HoldDark();
  SelectPopUp& question = Common::PopUp().Select(UnlinkQuestion).SetHeader("連係解除");
  if (!co_await question.SetConfirmButtonText("解除する").Ask()) co_return;
  co_await Controller().Unlink();
  SetRegistered(false);
  Common::PopUp().Info(SocialUnRegisterText).Show();
}

engine::Routine DataLinkageSelectMethodPopup::TakeOver() {
  std::string socialId = *co_await SignInByPlatform();
  DataLinkageController::Profile profile = *co_await Controller().Confirm(socialId);
  Screen().SourceUserDataConfirmPopup->SetUserData(*profile, profile->UserId, "", socialId);
  GiveWayTo(Screen().SourceUserDataConfirmPopup);
}
