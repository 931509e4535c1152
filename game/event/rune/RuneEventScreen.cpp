/*
 * Runs the top screen of the event: chapters, banner, deadline, fragments and the ways to
 * missions, generation and the opening episode. Initialization wires the buttons and asks the
 * server for the top data; SetData then spreads the response over the widgets and loads two
 * images, and the screen is ready when both are done. The list panel must get its data first,
 * since it sets the current chapter whose background is loaded afterwards. A later change of
 * chapter fades the background over without touching the readiness.
 */
#include "game/event/rune/RuneEventScreen.h"

#include "engine/text/TextGraphic.h"
#include "game/card/parts/DeadlineText.h"
#include "game/core/define/Event.h"
#include "game/core/define/Path.h"
#include "game/core/define/Window.h"
#include "game/event/rune/RuneEventController.h"
#include "game/event/rune/RuneEventData.h"
#include "game/event/rune/RuneEventFragmentToolTip.h"
#include "game/event/rune/RuneEventListPanel.h"
#include "game/event/rune/RuneEventWindow.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/transition/TransitionFadePanelBase.h"
#include "game/net/records/Episodes.h"
#include "game/quest/QuestEventCautionPopup.h"
#include "game/widgets/button/BadgeButton.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(RuneEventScreen);

void RuneEventScreen::OnInitialization() {
  SetParentAndRootAndInitializationUis(
      *this, {_runeEventListPanel, _moveGenerateScreenButton, _opEpisodeButton, _cautionButton, _missionBadgeButton,
              _fragmentToolTip, _bgFade, _bannerImage, _bgImage});
  // The popup is made once from its template; SetData gives it the text and the caution button
  // shows it.
  _questEventCautionPopup = AddComponentUi(_questEventCautionPopupTemplate, Transform());
  SubscribeButtons();
  _runeEventListPanel->OnChapterChangedAsObservable().Subscribe(*this, [this] {
    // With quick taps on several tabs the earlier change is stopped, so that it does not go on
    // beside the new one.
    _backgroundChange.Stop();
    _backgroundChange =
        engine::Start(*this, ChangeBackground(Window().RuneEventData()->CurrentChapter.Value()->ChapterBgAssetName));
  });
  // After a failure the player has read why, and can go back.
  Window().RuneEventController()->GetRuneEventTop().OnFailed(*this, [this] { SetIsReady(true); });
}

void RuneEventScreen::SubscribeButtons() {
  // A function and not a value: no response is there yet when the buttons are wired, and a tap
  // should see the latest one.
  auto top = [this] { return Window().RuneEventData()->TopResponse.Value(); };
  // Empty until the response brings the real badge in SetData.
  _missionBadgeButton->SetData({});
  _missionBadgeButton->Button->OnEnabledClickAsObservable().Subscribe(*this, [this, top] {
    Window().OpenMissions(top()->MissionCategoryList,
                          {*this, [this] { Window().RuneEventController()->GetRuneEventTop(); }});
  });
  _moveGenerateScreenButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Window().LoadGenerateScreen(); });
  _opEpisodeButton->OnEnabledClickAsObservable().Subscribe(*this, [this, top] {
    // An event without an opening has an empty name, and the tap does nothing.
    if (std::string opening = top()->OpeningEpisode->EpisodeAssetName; !opening.empty())
      Window().PlayEpisode(opening, {});
  });
  _cautionButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { Common::PopUp().Custom(_questEventCautionPopup).Show(); });
}

void RuneEventScreen::OnShow() {
  ShowUis({_runeEventListPanel, _fragmentToolTip, _bgFade});
  EventWindowBase::ShowEdge(Define::WindowTitle::RuneEvent, Define::GuidePass::RuneEvent);
}

void RuneEventScreen::SetData(const CorvaneServer::RuneEventTopResponse& top) {
  // Has to come first: it sets CurrentChapter, which is read for the background below.
  _runeEventListPanel->SetData(top);
  _fragmentToolTip->SetData(top.ItemInfo);
  if (top.IsFirstTime && !top.OpeningEpisode->EpisodeAssetName.empty()) {
    // Leaves before any image is loaded, so the screen does not become ready from here.
    return Window().PlayEpisode(top.OpeningEpisode->EpisodeAssetName, {"episode"});
  }
  // LoadImage tests for equality, so the count must start afresh for another response: going on
  // from 2 it would run to 4 and never match.
  _loadedImageCount = 0;
  LoadImage(_bannerImage, top.TopGraphicAssetName);
  LoadImage(_bgImage, Window().RuneEventData()->CurrentChapter.Value()->ChapterBgAssetName);
  _missionBadgeButton->SetData(top.MissionButton);
  // Relies on the order of the enum: InPeriod and the kinds before it show the event's term, later
  // ones that of the generation.
  bool isInPeriod = top.ScheduleKind <= CorvaneServer::QuestSelectorQuestScheduleKind::InPeriod;
  if (!top.EventEndTime.empty()) {
    _deadlineText->SetText(
        std::string(isInPeriod ? Define::EventTermText::Event : Define::EventTermText::RuneGeneration) +
        DeadlineText::Until(top.EventEndTime));
  }
  int total = 0;
  // One total over all kinds: amounts of 5, 0 and 12 show 17. The tooltip has them singly.
  for (const RuneFragmentRecord& fragment : top.ItemInfo->RuneFragmentList) total += fragment->RuneFragment->Amount;
  _fragmentAmountText->SetText(std::to_string(total));
  if (!top.Caution.empty()) _questEventCautionPopup->SetData(top.Caution);
}

void RuneEventScreen::LoadImage(const engine::Ref<ImageLoader>& image, const std::string& assetName) {
  auto count = [this] {
    if (++_loadedImageCount == LoadImageComplete) SetIsReady(true);
  };
  // A missing name counts at once as done; otherwise the screen would wait for an image that is
  // never asked for.
  assetName.empty() ? count() : image->Load(assetName, {*this, count});
}

// The name is taken by value, because the routine is suspended during the fade and a reference
// might not last until then.
engine::Routine RuneEventScreen::ChangeBackground(std::string assetName) {
  if (!assetName.empty()) co_await _bgFade->FirstAnimation();
  // The cover is lifted in the callback, so the new image is in place before it can be seen.
  _bgImage->Load(assetName, {*this, [this] { engine::Start(*this, _bgFade->HideAnimation()); }});
}
