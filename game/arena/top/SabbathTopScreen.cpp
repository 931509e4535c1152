/*
 * Shows the player's rank, score and daily bonuses, and sends the buttons on to windows, requests
 * or the shop. Initialisation wires the taps and asks the controller for the top data, while
 * SetData fills the texts, the countdown and the stage. OpenShop reads its response from the
 * shared data, as this screen keeps no copy of its own.
 */
#include "game/arena/top/SabbathTopScreen.h"

#include "engine/files/DateTime.h"
#include "engine/text/TextGraphic.h"
#include "game/arena/SabbathText.h"
#include "game/card/deck/DeckWorld.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/window/WindowManager.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(SabbathTopScreen);

// Serves both the initialisation and each showing, so a new button belongs here as well as among
// the taps below.
ComponentUiBase::Parts SabbathTopScreen::Buttons() const {
  return {_opponentListButton, _rankingButton,     _rankingRewardButton,
          _historyButton,      _sabbathShopButton, _defenseDeckButton};
}

void SabbathTopScreen::OnInitialization() {
  InitializationUis(Buttons());
  auto onTap = [this](const engine::Ref<SimpleButton>& button, auto action) {
    button->OnEnabledClickAsObservable().Subscribe(*this, action);
  };
  onTap(_opponentListButton, [this] { Window().LoadOpponentListScreen(); });
  onTap(_defenseDeckButton, [this] { OpenDefenseDeck(); });
  onTap(_rankingButton, [this] { Controller().GetRankingList().Holding(Hold::Button(_rankingButton)); });
  onTap(_rankingRewardButton, [this] { Controller().GetRankRewardList().Holding(Hold::Button(_rankingRewardButton)); });
  onTap(_historyButton, [this] { Controller().GetSabbathHistory().Holding(Hold::Button(_historyButton)); });
  onTap(_sabbathShopButton, [this] { OpenShop(); });
  // Only failure is handled here: the screen is declared ready although no data came.
  Controller().GetSabbathTop().OnFailed(*this, [this] { SetIsReady(true); });  // the player can still go back
}

void SabbathTopScreen::OnShow() {
  SabbathScreenBase::OnShow();
  Controller().DeckWorld()->SetUnitPlaces(_unitPlaceList);
  ShowUis(Buttons());
}

void SabbathTopScreen::SetData(const engine::Rec<CorvaneServer::SabbathTopResponse>& data) {
  _dailyBonusBadge->SetActive(data->RemainDailyBonusCount > 0);
  _dailyBonusBadgeText->SetText("デイリーボーナス あと" + std::to_string(data->RemainDailyBonusCount) + "回");
  const CorvaneServer::SabbathRankResponse& rank = *data->UserSabbathRank;
  _rankIconLoader->Load(rank.SabbathRankAssetName);
  _rankNameText->SetText(rank.RankName);
  _rankingText->SetText(std::to_string(rank.Ranking));
  _scoreText->SetText(std::to_string(rank.Score));
  SetEndTime(data->EndTime);
  SetStage(Controller(), data->Bg2dAssetName);
}

void SabbathTopScreen::SetEndTime(const std::string& endTime) {
  std::optional<engine::DateTime> end = engine::DateTime::Parse(endTime);
  // A time that can't be read leaves the deadline text and a countdown already running as they
  // were.
  if (!end) return;
  // The slot holds one countdown, so new data replaces the old one instead of having two write the
  // same text.
  _countdown.Subscribe(Common::Data().Countdown(*end), *this,
                       [this](float rest) { _deadlineText->SetText(SabbathText::TimeLeft(rest)); });
}

void SabbathTopScreen::OpenDefenseDeck() {
  // The flag lives in the shared data, so it is cleared before the next screen loads.
  Data().IsInDefenseDeckTest = false;
  Window().LoadDeffenseDeckScreen();
}

void SabbathTopScreen::OpenShop() {
  auto shop = Data().TopResponse.Value()->SabbathShopInfo;
  // Without shop information the tap does nothing.
  if (!shop.Has()) return;
  // The kind goes in as a number: kind 2 with the id 15 gives shop/2/15.
  Common::Window().Transit(
      TransitionCode("shop/" + std::to_string(static_cast<int>(shop->ShopKind)) + "/" + shop->ShopId));
}
