/*
 * Lets the player give up the battle from its menu. Showing the panel fills in the stage name and
 * a question that suits the kind of battle; a click closes the parent popup and hands it the step
 * that moves the battle to its closing state. Whether giving up is still possible is decided at
 * the click, not when the panel opens.
 */
#include "game/battle/hud/menu/BattleMenuWithdrawPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/session/BattleController.h"
#include "game/battle/flow/session/BattleStateController.h"
#include "game/battle/flow/session/BattleWindow.h"
#include "game/battle/hud/select/BattleSkillSelectController.h"
#include "game/core/TextManager.h"
#include "game/core/define/Name.h"
#include "game/framework/popup/PopUp.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(BattleMenuWithdrawPanel);

namespace {

using WithdrawState = BattleStateController::StateName;

std::string WithdrawQuestion(const engine::Ref<BattleQuery>& battle) {
  namespace Texts = Define::Battle::TextContent;
  if (battle && battle->IsBoxGachaBossBattle()) return Texts::Replace(Texts::BoxGachaBossWithdraw);
  if (battle && battle->IsTeamRaid()) return Texts::Replace(Texts::TeamRaidWithdraw);
  return TextManager::Get(Define::Name::Master::BattleText, "MenuRetireInfo").value_or("");
}

// Asks in the same order as the question does, box gacha boss before team raid, so the text and
// the result belong to the same kind of battle.
WithdrawState StateAfterWithdrawal(const BattleQuery& battle) {
  if (battle.IsBoxGachaBossBattle()) return WithdrawState::BoxGachaBossResult;
  return battle.IsTeamRaid() ? WithdrawState::TeamRaidResult : WithdrawState::Defeated;
}

}  // namespace

engine::Ref<BattleWindow> BattleMenuWithdrawPanel::BattleWindow() const {
  return engine::As<::BattleWindow>(RootWindow);
}

void BattleMenuWithdrawPanel::OnInitialization() {
  _withdrawButton->Initialization();
  // Withdraw uses the window without a check, so the click is wired only where the root window is
  // a battle's.
  if (BattleWindow()) _withdrawButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Withdraw(); });
}

void BattleMenuWithdrawPanel::OnShow() {
  engine::Ref<BattleQuery> battle = BattleWindow() ? BattleWindow()->Query() : nullptr;
  bool hasName = battle && !battle->GetStageName().empty();
  _stageNameText->SceneObject()->SetActive(hasName);
  if (hasName)
    _stageNameText->SetText(battle->IsTeamRaid() ? battle->GetRaidBattleStageName() : battle->GetStageName());
  _panelText->SetText(WithdrawQuestion(battle));
  _withdrawButton->Show();
}

void BattleMenuWithdrawPanel::Withdraw() {
  using Define::Battle::BattleStateKind;
  engine::Ref<::BattleWindow> window = BattleWindow();
  BattleQuery& battle = *window->Query();
  BattleStateController& states = *window->BattleStateController();
  // Being lost doesn't rule a withdrawal out by itself: it is refused only once the states have
  // reached Defeated or Retry. A refused click just closes the popup.
  bool isOpen =
      battle.BattleStateKind() == BattleStateKind::InBattle || battle.BattleStateKind() == BattleStateKind::Lose;
  battle.IsRequestedWithdraw = isOpen && !states.IsIn(WithdrawState::Defeated) && !states.IsIn(WithdrawState::Retry);
  if (!battle.IsRequestedWithdraw) return _parentPopup->ForceHide();
  // The request flag is already set while the popup closes; the rest waits for this callback.
  // Skill selection ends before the state changes, so the next state doesn't begin with it still
  // running.
  _parentPopup->ForceHide({*this, [window] {
                             window->IsWithdraw = true;
                             window->BattleController()->SkillSelectController()->EndControll();
                             window->BattleStateController()->Go(StateAfterWithdrawal(*window->Query()));
                           }});
}
