/*
 * Runs the main screen of the title. A tap on the home button goes to the API controller, which
 * leads on to the boot, and the menu button opens the menu popup. The data linkage button asks for
 * the server environment first and opens the linkage popups in the callback. The user id comes
 * from the player prefs, at the start and again after a linkage.
 */
#include "game/boot/TitleScreen.h"

#include "engine/files/AppInfo.h"
#include "engine/text/Label.h"
#include "engine/text/Utf16.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "game/boot/TitleApiController.h"
#include "game/boot/TitleMenuPopup.h"
#include "game/boot/TitlePopupScreen.h"
#include "game/boot/linkage/DataLinkagePopupScreen.h"
#include "game/boot/linkage/DataLinkageSourceUserDataConfirmPopup.h"
#include "game/core/StringExtensions.h"
#include "game/data/DataManager.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/CorvaneSetting.h"
#include "game/net/ServerSwitch.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(TitleScreen);

namespace {

constexpr int UserIdLength = 8;
constexpr const char* Connecting = "に接続中...";

}  // namespace

void TitleScreen::OnInitialization() {
  BindButtons();
  // The flag is read once, so a later change of it does not change the logo.
  _titleLogo->SetSprite(Common::Data().IsAdult ? _videoMask_r : _videoMask);
  _appVersionText->SetText("Ver." + engine::AppInfo::Version());
  SetUserId(Common::PlayerPrefs().MyUserId());
}

void TitleScreen::BindButtons() {
  _homeButton->OnClick().Subscribe(*this, [this] { RootWindow->GetController<TitleApiController>()->GoToBoot(); });
  _menuButton->Initialization();
  _menuButton->Show();
  _menuButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { Common::PopUp().Custom(RootWindow->GetScreen<TitlePopupScreen>()->MenuPopup()).Show(); });
  _dataLinkageButton->Initialization();
  _dataLinkageButton->Show();
  _dataLinkageButton->OnEnabledClickAsObservable().Subscribe(*this, [this] {
    if (!_homeButton->Interactable()) return;  // the game is starting
    RootWindow->GetController<TitleApiController>()->GetServerEnvironment({*this, [this] { OpenDataLinkage(); }});
  });
}

void TitleScreen::OpenDataLinkage() {
  // The call before this has locked the tap area. It is freed here so that a player who leaves the
  // linkage popups can still start the game.
  _homeButton->SetInteractable(true);
  auto linkage = RootWindow->GetScreen<DataLinkagePopupScreen>();
  linkage->Open(DataLinkagePopupScreen::PopupTypeKind::Submit);
  // Two waits in a row: first for the linkage screen to be ready, then for its confirm popup to
  // hide. The popup is fetched inside the second step, when the screen is ready.
  auto confirmed = linkage->IsReadyAsObservable().Then(
      [linkage](bool) { return linkage->SourceUserDataConfirmPopup->HideObservable(); });
  _takeOver.Subscribe(confirmed, *this, [this] { SetUserId(Common::PlayerPrefs().MyUserId()); });
}

void TitleScreen::ShowServerEnvironment(ServerSwitch& serverSwitch) {
  // The production server is not named to the player; the label keeps the text it had.
  if (serverSwitch.IsProd()) return;
  // The review server gets a general word in place of its endpoint.
  if (serverSwitch.IsReview()) return _serverEnvironmentText->SetText(std::string("サーバ") + Connecting);
  std::string domain = CorvaneSetting::ApiDomain;
  std::vector<std::string> surroundings{"https://", "http://", "/"};
  // The domain goes to the front of the list, before the entry that cuts single slashes. An empty
  // one is left out, since an empty string is found at every position of a text.
  if (!domain.empty()) surroundings.insert(surroundings.begin(), domain);
  _serverEnvironmentText->SetText(StringExtensions::ReplaceEmpty(serverSwitch.IpEndPoint(), surroundings) + Connecting);
}

void TitleScreen::SetUserId(const std::string& id) {
  _userIDText->SetText("ユーザーID:" + id);
  // The length is counted in UTF-16 units. An id of 8 units is shown; an empty one, or one of 7,
  // hides the label, though its text is set all the same.
  _userIDText->SceneObject()->SetActive(engine::Utf16Length(id) == UserIdLength);
}

engine::Ref<engine::SceneObject> TitleScreen::ScreenMask() const { return _screenMask->SceneObject(); }
