/*
 * Leads the player between the raid's top, boss detail and unit screens. A transition code or
 * Return picks the screen, a transition is set on the screen changer, and ChangeScreen then runs
 * the change with its animations. The ids of quest and stage pass from screen to screen in
 * TeamRaidData, so they are written before a screen that needs them is loaded.
 */
#include "game/raid/TeamRaidWindow.h"

#include "game/audio/SoundManager.h"
#include "game/audio/SoundMaster.h"
#include "game/card/deck/DeckController.h"
#include "game/card/deck/DeckData.h"
#include "game/core/define/Name.h"
#include "game/core/define/Path.h"
#include "game/core/define/TeamRaid.h"
#include "game/core/define/Transition.h"
#include "game/data/MasterManager.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/guide/GuideManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/UiManager.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/Quests.h"
#include "game/raid/TeamRaidController.h"
#include "game/raid/TeamRaidData.h"
#include "game/raid/TeamRaidPopupScreen.h"
#include "game/raid/detail/TeamRaidBossDetailScreen.h"
#include "game/raid/top/TeamRaidTopScreen.h"
#include "game/raid/world/TeamRaidWorldController.h"

REGISTER(TeamRaidWindow);

namespace RaidScreen = Define::TeamRaid::Screen;

void TeamRaidWindow::OnInitialization() {
  // Without the sound master the window opens all the same, only its music is not started.
  if (auto music = Common::Master().Sound())
    Common::Sound().PlayBgm(music->GetResourceName(Define::Name::Bgm::TeamRaid));
  SetReturn();
}

void TeamRaidWindow::SetTransitionCode(const std::optional<TransitionCode>& code) {
  _screens.SetTransition();
  // "teamRaid/quest/8_1/1_1_3" gives the parameters quest, 8_1 and 1_1_3. With the stage left out
  // there are only two, and the top opens.
  if (code && code->Params.size() >= 3 && code->Params[0] == "quest") {
    TeamRaidData()->CurrentQuestId = code->Params[1];
    TeamRaidData()->CurrentStageId = code->Params[2];
    LoadBossDetailScreen();
  } else {
    LoadTopScreen();
  }
  Common::Ui().Guide().PlayFirstGuide(code ? code->Raw() : "");
}

// Goes from unit to boss detail, from there to the top, and from the top to the quest menu. Any
// other screen name leads to the top, so the last statement is reached from the top alone.
void TeamRaidWindow::Return() {
  _screens.SetReturnTransition();
  if (CurrentScreenName() == RaidScreen::TeamRaidBossDetail) return BossDetailToTop();
  if (CurrentScreenName() == RaidScreen::TeamRaidUnit) {
    // Leaving the unit screen is where the deck gets saved, so this has to come before the screen
    // changes.
    DeckController()->SaveDeck();
    return LoadBossDetailScreen();
  }
  if (CurrentScreenName() != RaidScreen::TeamRaidTop) return LoadTopScreen();
  Common::Window()
      .SetTransition(Define::Transition::HorizontalLOut, Define::Transition::HorizontalLIn)
      .Transit(TransitionCode(Define::TransitionCode::Root::Quest));
}

// Whoever has fought may fight again, also if the server cannot tell just now. The answer renews the header, too, and
// with it the challenges that each screen shows.
void TeamRaidWindow::OnNewDay() {
  // The list is emptied before the decks are told, so that they are renewed with no card barred.
  // The request afterwards brings the new day's list.
  DeckData()->TeamRaidLimitedCardIdList.clear();
  DeckData()->NotifyDeckList();
  DeckController()->GetLimitedCardIdList();
}

// Only the stage changes here; the quest id stays the one that was set for the boss detail.
void TeamRaidWindow::ChooseStage(CorvaneServer::QuestKind, const QuestStageRecord& stage) {
  TeamRaidData()->CurrentStageId = stage->StageId;
  _screens.SetTransition();
  LoadUnitScreen();
}

// In a demo battle the limit on main cards does not apply.
bool TeamRaidWindow::LimitsMainCards() { return !TeamRaidData()->IsDemoBattle.Value(); }

void TeamRaidWindow::LoadTopScreen() { ChangeScreen(RaidScreen::TeamRaidTop); }
void TeamRaidWindow::LoadBossDetailScreen() { ChangeScreen(RaidScreen::TeamRaidBossDetail); }
void TeamRaidWindow::LoadUnitScreen() { ChangeScreen(RaidScreen::TeamRaidUnit); }

template <class T>
engine::Callback TeamRaidWindow::OnScreen(void (T::*animation)()) {
  // Looks for the screen when the callback runs and not when it is built, since the screen to be
  // shown may not be there before the change. Screens of other classes fail the cast and are
  // passed over.
  return {*this, [=, this] {
            for (const auto& screen : _screens.Screens()) {
              if (auto wanted = engine::As<T>(screen)) ((*wanted).*animation)();
            }
          }};
}

// The transition has to be set before the change starts. The top plays its animation before it is
// covered, the boss detail before it is uncovered.
void TeamRaidWindow::TopToBossDetail() {
  _screens.SetTransition(Define::Transition::HoleOut, Define::Transition::HoleIn);
  ChangeScreen(RaidScreen::TeamRaidBossDetail, OnScreen(&TeamRaidTopScreen::TransitionOutAnimation),
               OnScreen(&TeamRaidBossDetailScreen::TransitionInAnimation));
}

void TeamRaidWindow::BossDetailToTop() {
  _screens.SetTransition(Define::Transition::HoleLOut, Define::Transition::HoleLIn);
  ChangeScreen(RaidScreen::TeamRaidTop, OnScreen(&TeamRaidBossDetailScreen::TransitionOutAnimation),
               OnScreen(&TeamRaidTopScreen::TransitionInAnimation));
}

// Each change passes through here, so the deck's world is hidden between any two screens. The
// plain Load methods leave both animations empty.
void TeamRaidWindow::ChangeScreen(const char* name, engine::Callback outAction, engine::Callback inAction) {
  _screens.ChangeScreensWithTransition({name}, {.BeforeCover = std::move(outAction),
                                                .BetweenScreens = {*this, [this] { DeckController()->HideWorld(); }},
                                                .BeforeUncover = std::move(inAction)});
}

// Static because it works on the shared canvas alone and needs no raid window.
void TeamRaidWindow::ShowEdge(const std::string& title) {
  using enum CommonHeaderScreen::ComponentKind;
  Common::MainCanvas()
      .Edge()
      ->SetMenu(true)
      .SetTitle(title)
      .SetInformationButton(Define::GuidePass::TeamRaid)
      .SetHeader({TeamRaidStamina, UserStatus})
      .ShowInformationButton()
      .Show();
}

// In this class the method's name hides the type of the same name, so the template argument needs
// the leading ::.
engine::Ref<TeamRaidData> TeamRaidWindow::TeamRaidData() { return GetData<::TeamRaidData>(); }
engine::Ref<TeamRaidController> TeamRaidWindow::TeamRaidController() { return GetController<::TeamRaidController>(); }
engine::Ref<TeamRaidWorldController> TeamRaidWindow::TeamRaidWorldController() {
  return GetController<::TeamRaidWorldController>();
}
engine::Ref<TeamRaidPopupScreen> TeamRaidWindow::TeamRaidPopupScreen() { return GetScreen<::TeamRaidPopupScreen>(); }
