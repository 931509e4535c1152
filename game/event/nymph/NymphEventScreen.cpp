/*
 * Shows the event's top page and sends the player on from it. Initialisation asks the controller
 * for the top answer, which NymphEventWindow hands to SetData; that either leaves for an episode
 * or fills the page and makes the screen ready. The ranking buttons ask the controller too, and
 * the window opens the popups for their answers.
 */
#include "game/event/nymph/NymphEventScreen.h"

#include "engine/text/TextGraphic.h"
#include "game/card/parts/DeadlineText.h"
#include "game/core/define/Path.h"
#include "game/core/define/Window.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/event/nymph/NymphEventController.h"
#include "game/event/nymph/NymphEventData.h"
#include "game/event/nymph/NymphEventListPanel.h"
#include "game/event/nymph/NymphEventWindow.h"
#include "game/framework/Common.h"
#include "game/framework/window/TransitionCode.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/Common.h"
#include "game/net/records/CommonResponse.h"
#include "game/net/records/Episodes.h"
#include "game/widgets/button/BadgeButton.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(NymphEventScreen);

void NymphEventScreen::OnInitialization() {
  // After a failure the player has read why, and can go back.
  Window().NymphEventController()->GetNymphEventTop().OnFailed(*this, [this] { SetIsReady(true); });
  SetParentAndRootAndInitializationUis(
      *this, {_nymphEventListPanel, _eventShopButton, _missionBadgeButton, _rankingButton, _rankingRewardButton,
              _bannerImage, _scoreImage, _bgImage});
  SubscribeButtons();
  Common::Data().User().EventScore.Subscribe(*this, [this](const auto& score) {
    // An empty currency list leaves the number as it stands. SetData writes the same text from
    // CurrentBonusPoint, so the later of the two wins.
    if (!score->CurrencyList.empty()) _possessionNumText->SetText(std::to_string(score->CurrencyList.front()->Amount));
  });
}

void NymphEventScreen::SubscribeButtons() {
  engine::Ref<NymphEventController> controller = Window().NymphEventController();
  // The code is read at the click, so the button leads to what it holds then, not to what it held
  // at subscribing.
  _eventShopButton->Button->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { Common::Window().Transit(TransitionCode(_eventShopButton->TransitionCode)); });
  _missionBadgeButton->Button->OnEnabledClickAsObservable().Subscribe(*this, [this, controller] {
    // The category list is also looked up at the click. The callback asks for the top again, so
    // that a new answer can refresh the page.
    Window().OpenMissions(Window().NymphEventData()->TopResponse.Value()->MissionCategoryList,
                          {*this, [controller] { controller->GetNymphEventTop(); }});
  });
  _rankingButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this, controller] { controller->GetRankingList().Holding(Hold::Button(_rankingButton)); });
  _rankingRewardButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this, controller] { controller->GetRankingRewardList().Holding(Hold::Button(_rankingRewardButton)); });
  // Both badge buttons start from empty data until SetData brings theirs.
  _eventShopButton->SetData({});
  _missionBadgeButton->SetData({});
}

void NymphEventScreen::OnShow() {
  _nymphEventListPanel->Show();
  EventWindowBase::ShowEdge(Define::WindowTitle::NymphEvent, Define::GuidePass::NymphEvent);
}

void NymphEventScreen::SetData(const CorvaneServer::NymphEventTopResponse& top) {
  // The four parts are what NymphEventWindow::SetTransitionCode reads: the fourth makes it play
  // the guide. The early return leaves the page unfilled and not ready, since the player is
  // leaving. With both episodes in one answer, the opening goes first.
  if (const auto& opening = top.OpeningEpisode; !opening->EpisodeAssetName.empty()) {
    return Window().PlayEpisode(opening->EpisodeAssetName,
                                {"episode", top.EpisodeChapterId, opening->EpisodeId, "opening"});
  }
  if (const auto& ending = top.EndingEpisode; !ending->EpisodeAssetName.empty()) {
    // Three parts lead to the episode tab instead of the guide.
    return Window().PlayEpisode(ending->EpisodeAssetName, {"episode", top.EpisodeChapterId, ending->EpisodeId});
  }
  _possessionNumText->SetText(std::to_string(top.CurrentBonusPoint));
  _totalScoreText->SetText(std::to_string(top.TotalBonusPoint));
  _scoreNameText->SetText(top.BonusPointName);
  _deadlineText->SetText(DeadlineText::Until(top.EventEndTime));
  _bannerImage->Load(top.TopGraphicAssetName);
  _scoreImage->Load(top.BonusPointAssetName);
  _nymphEventListPanel->SetData(top, Window().NymphEventData()->ActivateStory);
  _missionBadgeButton->SetData(top.MissionButton);
  _eventShopButton->SetData(top.ShopButton);
  // Without a background there is no load to report back, so the screen is ready at once. This
  // stands last because readiness must follow the texts.
  if (top.TopBgAssetName.empty()) return SetIsReady(true);
  _bgImage->Load(top.TopBgAssetName, {*this, [this] { SetIsReady(true); }});
}
