/*
 * Shows the chosen opponent beside the player's decks and starts the battle, or the test of the
 * defence deck. The opponent comes from SabbathData by subscription, the decks from DeckController
 * when the panel is shown. The test flag changes the labels and lifts the need for stamina. A
 * start runs as a routine that checks, saves the deck, sets up the battle with the server and only
 * then loads the battle scene.
 */
#include "game/arena/deck/SabbathUnitSelectPanel.h"

#include "engine/math/Numbers.h"
#include "engine/text/TextGraphic.h"
#include "game/arena/parts/SabbathThumbnailCell.h"
#include "game/arena/parts/SabbathUserCellView.h"
#include "game/card/deck/DeckController.h"
#include "game/card/deck/DeckData.h"
#include "game/core/define/Battle.h"
#include "game/core/define/Deck.h"
#include "game/core/define/Name.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/framework/toast/ToastManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/net/records/Profiles.h"
#include "game/quest/deck/QuestDeckViewPanel.h"
#include "game/services/item/ItemWindow.h"
#include "game/stage/CameraManager.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(SabbathUnitSelectPanel);

namespace {

void OpenArenaStaminaRecovery() { Common::MainCanvas().ItemWindow()->SetStaminaKind(ItemData::StaminaKind::Pvp); }

void LoadArenaBattleScene() {
  Common::Toast().Playable = false;  // until the result has been shown
  Common::SceneTransition()
      .SetBattleKind(Define::Battle::BattleKind::Sabbath)
      .SetTransition(Define::Transition::CenterOut, Define::Transition::CenterIn)
      .LoadScene(Define::Scene::Battle);
}

}  // namespace

void SabbathUnitSelectPanel::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_battleStartButton, _deckViewPanel});
  Data().SelectedOpponentResponse.Subscribe(*this, [this](const SabbathUserRecord& opponent) {
    // There may be no opponent chosen yet, and then the layout stays as it is.
    if (opponent.Has()) ShowOpponent(opponent);
  });
  _battleStartButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { engine::Start(*this, StartBattle()); });
}

void SabbathUnitSelectPanel::OnShow() {
  Window().DeckController()->GetDeckListWithUpdate({CorvaneServer::DeckKind::Default},
                                                   Window().DeckData()->CurrentDeckNumber.Value());
  ShowUis({_battleStartButton, _deckViewPanel});
  _deckViewPanel->SetUnitSelectButtonVisible(false);
}

void SabbathUnitSelectPanel::ShowOpponent(const SabbathUserRecord& opponent) {
  _opponentLvText->SetText(std::to_string(opponent->UserInfo->UserLv));
  _opponentNameText->SetText(opponent->UserInfo->UserName);
  SetNpcUi(opponent->SabbathUserKind);
  SabbathThumbnailCell::ShowDefense(_opponentDressCell, opponent);
  bool isTest = Data().IsInDefenseDeckTest;
  _battleStartButtonText->SetText(isTest ? "テスト開始" : "バトル開始");
  // Matches CanStart, which does not ask for stamina in a test.
  _buttonStaminaCountText->SetText(isTest ? "0" : "1");
}

void SabbathUnitSelectPanel::SetNpcUi(CorvaneServer::SabbathUserKind kind) {
  _opponentNameText->SetColor(SabbathUserCellView::NameColor(kind, _npcNameTextColor));
}

// The main card is checked first and applies to tests as well; stamina counts only for a real
// battle. Each refusal opens its own pop-up, and the one for stamina offers the way to recover it.
bool SabbathUnitSelectPanel::CanStart() {
  if (!Window().DeckData()->HasAnyMainCardInCurrentDeck()) {
    Common::PopUp().Info(Define::Deck::StartText::NoMainDress).Show();
    return false;
  }
  if (Data().IsInDefenseDeckTest || Common::Data().User().PvpStamina.CurrentStamina.Value() > 0) return true;
  Common::PopUp().Select(Define::Deck::StartText::NoStamina, {*this, OpenArenaStaminaRecovery}).Show();
  return false;
}

engine::Routine SabbathUnitSelectPanel::StartBattle() {
  // Deck and opponent are taken before the first wait, so the battle is set up with those that
  // were chosen at the tap.
  DeckRecord deck = Window().DeckData()->CurrentDeck();
  SabbathUserRecord opponent = Data().SelectedOpponentResponse.Value();
  std::optional<int> opponentId = engine::ParseInt(opponent->UserInfo->UserId);
  // CanStart comes last because it may open a pop-up; without a deck or a readable number the tap
  // simply does nothing.
  if (!deck.Has() || !opponentId || !CanStart()) co_return;

  // Holds the button over the waits below, so that a second tap cannot start a second battle.
  Hold lock = Hold::Button(_battleStartButton);
  std::optional<ApiCall<>> save = Window().DeckController()->SaveDeck();
  if (!save) co_return;
  // The battle is set up by deck number alone, so the cards have to be saved before
  // InitializeSabbath names that number.
  co_await *save;
  Common::Data().BattleKind = Define::Battle::BattleKind::Sabbath;
  Common::Data().IsContinueSabbath = false;
  Common::Camera().DeleteCamera(Define::Name::Camera::Main);
  co_await Controller().InitializeSabbath(deck->DeckNumber, *opponentId, opponent->SabbathUserKind);
  // The hold ends with this routine while the scene is still loading, so the button is also
  // disabled for good.
  _battleStartButton->SetInteractable(false);
  LoadArenaBattleScene();
}
