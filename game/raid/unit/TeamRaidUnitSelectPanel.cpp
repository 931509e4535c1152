/*
 * Offers one of three start buttons and decides whether it can be pressed. ChooseStart sets
 * _buttonState from the user's raid data, and the visible button, the obstacles and the kind of
 * battle all follow from that state, so it has to be current before they are asked. A loaded deck
 * list enables or disables the button, and a click on a disabled one tells the reason.
 */
#include "game/raid/unit/TeamRaidUnitSelectPanel.h"

#include <algorithm>

#include "engine/text/TextGraphic.h"
#include "game/card/deck/DeckController.h"
#include "game/card/deck/DeckData.h"
#include "game/core/define/TeamRaid.h"
#include "game/core/define/Transition.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/Cards.h"
#include "game/net/records/CommonResponse.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(TeamRaidUnitSelectPanel);

void TeamRaidUnitSelectPanel::Initialization() {
  // A second call would subscribe to the buttons and the data again, and each click would then act
  // twice.
  if (Initialized) return;
  // Chosen before the base is initialized, so that the overrides which read _buttonState find the
  // real state if they are called from there.
  ChooseStart();
  for (const auto& button : {_demoBattleStartButton, _carryOverBattleStartButton}) {
    button->Initialization();
    button->SetInteractable(false);
    button->OnEnabledClickAsObservable().Subscribe(*this, [this] { SaveDeckAndGo(); });
  }
  QuestUnitSelectPanel::Initialization();
  for (const auto& button : {BattleStartButton, _demoBattleStartButton, _carryOverBattleStartButton}) {
    button->OnDisabledClickAsObservable().Subscribe(*this, [this] {
      // The reason is looked up at the click. A button that is disabled only because the decks are
      // still loading has none, and nothing is shown.
      if (const char* reason = Obstacle(); reason && !IsMovingToBattle) Common::PopUp().Info(reason).Show();
    });
  }
  Window().DeckData()->DeckGetDeckListResponse.Changes().Subscribe(*this, [this](const auto& list) {
    if (list.Has()) OnFinishedLoadDeck();
  });
  // The choice stays fixed on the way to battle, so a change of the raid data can't swap the
  // button or the kind of battle then.
  Common::Data().User().TeamRaid.Changes().Subscribe(*this, [this] {
    if (!IsMovingToBattle) ChooseStart();
  });
}

void TeamRaidUnitSelectPanel::ChooseStart() {
  const int turns = Common::Data().User().TeamRaid.Value()->CarryOverTurnCount;
  // The order matters: without the limit on main cards it is Demo, even with turns left. With the
  // limit, 2 turns give CarryOver and 0 give Main.
  _buttonState = !Window().LimitsMainCards() ? ButtonState::Demo
                 : turns > 0                 ? ButtonState::CarryOver
                                             : ButtonState::Main;
  _carryOverCountText->SetText("残り行動回数　" + std::to_string(turns) + "回");
  for (const auto& button : {BattleStartButton, _demoBattleStartButton, _carryOverBattleStartButton}) {
    button->SetVisible(button == StartButton());
  }
}

void TeamRaidUnitSelectPanel::Show() {
  QuestUnitSelectPanel::Show();
  ChooseStart();
}

// Returns a reference to the field itself, which ChooseStart compares with each button to show
// just one.
const engine::Ref<SimpleButton>& TeamRaidUnitSelectPanel::StartButton() const {
  if (_buttonState == ButtonState::Main) return BattleStartButton;
  return _buttonState == ButtonState::Demo ? _demoBattleStartButton : _carryOverBattleStartButton;
}

void TeamRaidUnitSelectPanel::SetStageData(const QuestStageRecord& stage) {
  QuestUnitSelectPanel::SetStageData(stage);
  // Replaces what the base has written, so it has to come after it.
  StaminaText->SetText("1");
}

void TeamRaidUnitSelectPanel::OnFinishedLoadDeck() { StartButton()->SetInteractable(!IsMovingToBattle && !Obstacle()); }

const char* TeamRaidUnitSelectPanel::Obstacle() {
  // Tested first, so it is the reason shown when a limited card is in the deck as well.
  if (IsNotEnoughStamina()) return Define::TeamRaid::DisableText::TeamRaidNotEnoughStamina;
  if (_buttonState != ButtonState::Demo && IsContainsLimitedCard())
    return Define::TeamRaid::DisableText::TeamRaidLimitCard;
  return nullptr;
}

// Only the main start needs a remaining challenge. Missing raid data doesn't count as a lack.
bool TeamRaidUnitSelectPanel::IsNotEnoughStamina() {
  const auto& raid = Common::Data().User().TeamRaid.Value();
  return _buttonState == ButtonState::Main && raid.Has() && raid->RemainChallengeCount == 0;
}

bool TeamRaidUnitSelectPanel::IsContainsLimitedCard() const {
  const std::vector<int>& limited = Window().DeckData()->TeamRaidLimitedCardIdList;
  return std::ranges::any_of(MainCards(),
                             [&](const auto& card) { return std::ranges::count(limited, card->CardId) > 0; });
}

void TeamRaidUnitSelectPanel::GoToBattle() {
  if (IsEmptyDeck()) return QuestUnitSelectPanel::GoToBattle();  // which says so
  // Disabled at once, so that a second tap can't start the stage again while it is being set up.
  StartButton()->SetInteractable(false);
  ExecuteInitializeStage(_buttonState == ButtonState::Demo, [] {
    Common::Window().SetTransitionCode(std::string(Define::TransitionCode::Root::TeamRaid) + "/" +
                                       std::to_string(static_cast<int>(CorvaneServer::QuestKind::TeamRaid)));
  });
}
