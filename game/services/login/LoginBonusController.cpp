/*
 * Fetches the login bonus for the home window, builds a panel for each board and plays the panels
 * one after another. SetUp waits for the home background, loads the boards while input is blocked,
 * and then shows them together. Play fades the mask, after which PlayNext starts the topmost panel
 * and drops it from _loginBonusList. The panel's hidden event calls Play again, until an empty
 * list sets IsFinishedLoginBonus.
 */
#include "game/services/login/LoginBonusController.h"

#include "engine/text/Font.h"
#include "engine/ui/Canvas.h"
#include "game/boot/AnalyticsTrackHelper.h"
#include "game/boot/AnalyticsUtility.h"
#include "game/core/define/Analytics.h"
#include "game/core/define/Name.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/framework/Common.h"
#include "game/home/HomeApiController.h"
#include "game/home/HomeWindow.h"
#include "game/home/InputBlock.h"
#include "game/home/world/HomeBackgroundController.h"
#include "game/net/records/Campaigns.h"
#include "game/services/login/LoginBonusData.h"
#include "game/services/login/LoginBonusPanel.h"
#include "game/stage/CameraManager.h"
#include "game/widgets/picture/FadeMask.h"

REGISTER(LoginBonusController);

namespace {

constexpr float BoardFadeTime = 1;  // seconds

// Reports today's count for a board whose name contains the beginner name, and for no other.
void TrackBeginnerBoard(const CorvaneServer::LoginBonusListResponse& board) {
  if (board.Name.find(Define::AnalyticsTrackEvent::LoginBonus::BeginnerLoginBonusName) == std::string::npos) return;
  if (AnalyticsTrackHelper* helper = AnalyticsUtility::TrackHelper()) helper->BeginnerLoginBonus(board.TodayCount);
}

}  // namespace

void LoginBonusController::OnInitialization() {
  _fadeMask->Initialization();
  _homeWindow = engine::As<HomeWindow>(RootWindow);
  // SetIsReady is called at the end of SetUp, so under another kind of root window that call does
  // not come.
  if (_homeWindow) engine::Start(*this, SetUp());
}

engine::Routine LoginBonusController::SetUp() {
  engine::Ref<HomeBackgroundController> stage = _homeWindow->HomeBackgroundController();
  co_await stage->IsReadyAsObservable();
  stage->AttachInformationBanner(_fadeMask->RectTransform());
  _fadeMaskCanvas->SetCamera(Common::Camera().GetCamera(Define::Name::Camera::Main));
  _loginBonusData = _homeWindow->LoginBonusData();
  auto bonus = co_await _homeWindow->HomeApiController()->GetLoginBonus();
  if (_loginBonusData->HasLoginBonusData) {
    _fadeMask->SetMaskAlpha(1);
    Hold block = BlockInput();
    // The first board gets the highest order: three boards over a start of -100 get -97, -98 and
    // -99, and so play in the order of the list.
    int order = _loginBonusData->StartSortingLayer + static_cast<int>(bonus->LoginBonusList.size());
    for (auto& board : bonus->LoginBonusList) co_await SetUpBoard(board, order--);
    for (auto& board : _loginBonusList) board->Show();
  }
  SetIsReady(true);
}

engine::Routine LoginBonusController::SetUpBoard(engine::Rec<CorvaneServer::LoginBonusListResponse> board, int order) {
  // A reference into board, which the routine holds by value and so keeps through the wait below.
  const std::string& name = board->PrefabAssetName;
  auto loaded = co_await Common::Delvo().FindAsset<engine::SceneObject>(name);
  if (auto source = loaded && *loaded ? (*loaded)->Get<LoginBonusPanel>() : nullptr) {
    engine::Ref<LoginBonusPanel> panel = AddCorvaneBehaviour(source, Transform());
    // Stays hidden until SetUp shows the boards together. This sends no hidden event, which comes
    // from the panel's button.
    panel->Hide();
    _homeWindow->HomeBackgroundController()->AttachInformationBanner(panel->RectTransform());
    panel->SetFontAsset(_fontAsset)
        .SetTitle(board->Name)
        .SetDescription(board->Description)
        .SetRewards(board->RewardList, board->TodayCount)
        .SetSortingOrder(order);
    panel->OnHiddenAsObservable().Subscribe(*this, [this] { Play(); });
    _loginBonusList.push_back(panel);
    TrackBeginnerBoard(*board);
  } else {
    LogUtility::LogError("LoginBonusが見つかりません");
  }
}

void LoginBonusController::Play() {
  _fadeMask->StartMask(BoardFadeTime).Subscribe(*this, [this] { PlayNext(); });
}

void LoginBonusController::PlayNext() {
  // Also reached when no board was set up: the first Play then ends here.
  if (_loginBonusList.empty()) return _loginBonusData->IsFinishedLoginBonus.Set(true);
  auto topmost = std::ranges::max_element(_loginBonusList, {}, [](auto& board) { return board->SortingOrder(); });
  (*topmost)->Play();
  // Comes last, since topmost points into the list.
  _loginBonusList.erase(topmost);
}
