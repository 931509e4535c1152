/*
 * Turns the current battle into a lesson by cutting down its menu and footer and listening to its
 * changes of state. Entries into skill selection are told apart by count: the first plays one
 * guide and then limits the skills, the second plays the other guide.
 */
#include "game/boot/tutorial/TutorialBattle.h"

#include "game/battle/flow/session/BattleStateController.h"
#include "game/battle/flow/session/BattleWindow.h"
#include "game/battle/hud/bars/BattleFooterScreen.h"
#include "game/battle/hud/menu/BattleMenuPopup.h"
#include "game/battle/hud/menu/BattlePopupScreen.h"
#include "game/battle/hud/select/BattleSkillSelectScreen.h"
#include "game/framework/Common.h"
#include "game/framework/guide/GuideManager.h"
#include "game/framework/window/MainCanvas.h"

namespace {

constexpr const char* SkillSelectState = "04-15.スキル選択";
// Counted from 0, so 1 is the second skill.
constexpr int TaughtSkillIndex = 1;

engine::Stream<> PlayBattleGuide(BattleWindow& battle, const std::string& path) {
  BattleMenuPopup& menu = *battle.BattlePopupScreen()->BattleMenuPopup;
  if (menu.SceneObject()->IsActive()) menu.Hide();
  return Common::Ui().Guide().PlayGuide(path);
}

}  // namespace

void TutorialBattle::Guide(const std::string& firstGuide, const std::string& secondGuide) {
  engine::Ref<BattleWindow> battle = Common::MainCanvas().BattleWindow();
  battle->BattlePopupScreen()->BattleMenuPopup->SetDisableTutorialButtons();
  battle->BattleFooterScreen()->SetTutorialFooterButtons();
  // Each subscription below counts the entries for itself, so Guide must be called before the
  // first skill selection or the count is off.
  auto choices = battle->BattleStateController()->OnChangeStateAsObservable().Where(
      [](const std::string& state) { return state == SkillSelectState; });
  choices.Take(1).Subscribe(*battle, [=] {
    // The limit waits for the guide's stream instead of applying as soon as the choice begins.
    PlayBattleGuide(*battle, firstGuide).Subscribe(*battle, [=] {
      battle->BattleSkillSelectScreen()->ApplyLimit(TaughtSkillIndex);
    });
  });
  choices.Skip(1).Take(1).Subscribe(*battle, [=] { PlayBattleGuide(*battle, secondGuide); });
}
