/*
 * Runs the arena as one window that shows a single content screen at a time. Requests go out
 * through SabbathController, their answers land in SabbathData, and the subscriptions made at
 * initialization carry them on to the screen or pop-up concerned. An answer may come after its
 * screen has closed, so the content screens are looked up anew each time and may be missing.
 * Changes of screen pass through ScreenChanger, and Return decides from the name of the current
 * screen where back leads.
 */
#include "game/arena/SabbathWindow.h"

#include "game/arena/opponents/SabbathDailyBonusPopup.h"
#include "game/arena/opponents/SabbathOpponentListScreen.h"
#include "game/arena/opponents/SabbathVictoryPointPopup.h"
#include "game/arena/records/SabbathHistoryPopup.h"
#include "game/arena/records/SabbathRankRewardPopup.h"
#include "game/arena/records/SabbathRankingPopup.h"
#include "game/arena/top/SabbathTopScreen.h"
#include "game/audio/SoundManager.h"
#include "game/audio/SoundMaster.h"
#include "game/card/deck/DeckController.h"
#include "game/card/deck/DeckData.h"
#include "game/core/define/Name.h"
#include "game/core/define/Sabbath.h"
#include "game/data/MasterManager.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/WindowManager.h"

REGISTER(SabbathWindow);

namespace ArenaScreen = Define::Sabbath::Screen;

void SabbathWindow::OnInitialization() {
  // Without the sound master the music is left as it is and the window still opens.
  if (engine::Ref<SoundMaster> music = Common::Master().Sound()) {
    Common::Sound().PlayBgm(music->GetResourceName(Define::Name::Bgm::QuestTop));
  }
  SetSubscribe();
  SetReturn();
}

void SabbathWindow::OnShow() { Common::MainCanvas().Edge()->SetMenu(true).SetHeader({}).Show(); }

engine::Ref<SabbathData> SabbathWindow::SabbathData() { return GetData<::SabbathData>(); }
engine::Ref<SabbathController> SabbathWindow::SabbathController() { return GetController<::SabbathController>(); }
engine::Ref<SabbathPopupScreen> SabbathWindow::SabbathPopupScreen() { return GetScreen<::SabbathPopupScreen>(); }

// Not by GetScreen, which would bring a closed one back for a late answer.
engine::Ref<ScreenBase> SabbathWindow::ContentScreen() const {
  return _screens.Screens().empty() ? engine::Ref<ScreenBase>() : _screens.Screens().front();
}

engine::Ref<SabbathTopScreen> SabbathWindow::SabbathTopScreen() const {
  return engine::As<::SabbathTopScreen>(ContentScreen());
}

engine::Ref<SabbathOpponentListScreen> SabbathWindow::SabbathOpponentListScreen() const {
  return engine::As<::SabbathOpponentListScreen>(ContentScreen());
}

// The first two answers fill what is already there, while the other three open their pop-up on
// arrival; whoever sends a request needs no callback of its own.
void SabbathWindow::SetSubscribe() {
  ::SabbathData& data = *SabbathData();
  data.TopResponse.Changes().Subscribe(*this, [this](const auto& top) { ShowTop(top); });
  data.OpponentListResponse.Changes().Subscribe(*this, [this](const auto& list) { ShowOpponents(list); });
  data.RankingListResponse.Changes().Subscribe(*this, [this](const auto& rankings) {
    Common::PopUp().Custom(SabbathPopupScreen()->SabbathRankingPopup).SetData(rankings->WeeklyRankingList).Show();
  });
  data.RankRewardListResponse.Changes().Subscribe(*this, [this](const auto& rewards) {
    Common::PopUp()
        .Custom(SabbathPopupScreen()->SabbathRankRewardPopup)
        .SetRankRewardList(rewards->RankRewardList)
        .Show();
  });
  data.SabbathHistoryResponse.Changes().Subscribe(*this, [this](const auto& history) {
    Common::PopUp().Custom(SabbathPopupScreen()->SabbathHistoryPopup).SetData(history).Show();
  });
}

void SabbathWindow::ShowTop(const engine::Rec<CorvaneServer::SabbathTopResponse>& top) {
  // An answer that comes after the top was closed must not put the defence characters into the
  // world of another screen.
  if (!SabbathTopScreen()) return;
  SabbathController()->ShowDefenseDeck(top->DefenseDeck);  // first: the screen waits for those on their way
  SabbathTopScreen()->SetData(top);
}

void SabbathWindow::ShowOpponents(const OpponentListRecord& list) {
  // Only the screen may be missing here. The two pop-ups take their data in any case, so they are
  // filled before somebody opens them.
  if (auto screen = SabbathOpponentListScreen()) screen->SetData(list);
  SabbathPopupScreen()->SabbathVictoryPointPopup->SetData(list->SabbathVictoryRewardList);
  SabbathPopupScreen()->SabbathDailyBonusPopup->SetData(list);
}

void SabbathWindow::SetTransitionCode(const std::optional<TransitionCode>& code) {
  namespace Word = Define::Sabbath::TransitionCode;
  SetTransition();
  // This also keeps words[0] below from being read in an empty list.
  if (!code || code->Params.empty()) return _screens.AddScreens({ArenaScreen::Top});
  const std::vector<std::string>& words = code->Params;
  bool isDefense = words[0] == Word::DefenseDeck;
  // The flag has to be set before the screen loads, because SabbathDefenseDeckPanel reads it when
  // the deck list arrives. It takes both words: defenseDeck/afterTestBattle gives true,
  // defenseDeck/other and 0 give false.
  SabbathData()->IsInDefenseDeckTest = isDefense && words.size() > 1 && words[1] == Word::AfterTestBattle;
  isDefense ? LoadDeffenseDeckScreen() : _screens.AddScreens({ArenaScreen::OpponentList});
}

void SabbathWindow::LoadTopScreen() { ChangeScreenWithTransition(ArenaScreen::Top); }
void SabbathWindow::LoadOpponentListScreen() { ChangeScreenWithTransition(ArenaScreen::OpponentList); }
void SabbathWindow::LoadUnitScreen() { ChangeScreenWithTransition(ArenaScreen::Unit); }

// Sets the forward wipe itself and thereby overrides the return wipe that Return has chosen just
// before.
void SabbathWindow::LoadDeffenseDeckScreen() {
  SetTransition();
  ChangeScreenWithTransition(ArenaScreen::DefenseDeck);
}

void SabbathWindow::ChangeScreenWithTransition(const char* screenName) {
  // Both controllers count as unready along with the new screen, as their characters are part of
  // what it shows. The worlds are hidden between the two screens, so that the characters of the
  // old one do not stand in the new one.
  _screens.ChangeScreensWithTransition({screenName}, {.AlsoUnready = {DeckController(), SabbathController()},
                                                      .BetweenScreens = {*this, [this] { HideWorlds(); }}});
}

void SabbathWindow::HideWorlds() {
  DeckController()->HideWorld();
  SabbathController()->HideWorld();
}

// Asks again for what the open screen shows; the answer comes back through ShowTop or
// ShowOpponents. On the deck screens nothing is requested.
void SabbathWindow::OnNewDay() {
  if (SabbathTopScreen()) SabbathController()->GetSabbathTop();
  if (SabbathOpponentListScreen()) SabbathController()->GetOpponentList();
}

// Back leads from the top to the home window, from the opponents and the defence deck to the top,
// and from the choice of the deck to the screen it was opened from.
void SabbathWindow::Return() {
  SetReturnTransition();
  const std::string& screen = _screens.CurrentScreenName();
  if (screen == ArenaScreen::Top) {
    Common::Window()
        .SetTransition(Define::Transition::VerticalOut, Define::Transition::VerticalIn)
        .Transit(TransitionCode(Define::TransitionCode::Root::Home));
  } else if (screen == ArenaScreen::OpponentList) {
    LoadTopScreen();
  } else if (screen == ArenaScreen::DefenseDeck) {
    // The change of screen is handed over as a callback, since it must wait for the player's
    // answer about unsaved edits.
    ConfirmLeaving({*this, [this] { LoadTopScreen(); }});
  } else {
    // This deck is saved without a question. The test flag tells whether the player came from the
    // defence deck or from the opponents.
    DeckController()->SaveDeck();
    SabbathData()->IsInDefenseDeckTest ? LoadDeffenseDeckScreen() : LoadOpponentListScreen();
  }
}

// All other decks are saved on the way out.
void SabbathWindow::ConfirmLeaving(engine::Callback leave) {
  if (_screens.CurrentScreenName() != ArenaScreen::DefenseDeck) return leave();
  DeckController()->ConfirmLoss(std::move(leave));
}
