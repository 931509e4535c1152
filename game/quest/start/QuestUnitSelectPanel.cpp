/*
 * Shows the current stage with its price and enemies, and carries a tap on the start button
 * through to the battle scene. The tap saves the deck; after the save GoToBattle checks for a main
 * card, then for stamina, and then requests the stage's initialisation, whose success loads the
 * scene and sets the transition code. IsMovingToBattle ties these steps together: it is raised
 * when the request goes out and lowered on failure or at the next Show, and while it is up it
 * blocks a second start and freezes the stamina forecast.
 */
#include "game/quest/start/QuestUnitSelectPanel.h"

#include "engine/app/Time.h"
#include "engine/text/TextGraphic.h"
#include "engine/ui/QuickTaps.h"
#include "game/audio/SoundManager.h"
#include "game/boot/AnalyticsUtility.h"
#include "game/card/deck/DeckController.h"
#include "game/card/deck/DeckData.h"
#include "game/core/GenericUtility.h"
#include "game/core/StringExtensions.h"
#include "game/core/define/Analytics.h"
#include "game/core/define/Deck.h"
#include "game/core/define/Sound.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/ScreenBase.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Decks.h"
#include "game/quest/QuestDeparture.h"
#include "game/quest/deck/QuestDeckViewPanel.h"
#include "game/quest/enemy/QuestEnemyInfoPopup.h"
#include "game/services/item/ItemWindow.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(QuestUnitSelectPanel);

namespace {

// A card counts as a main card by sitting in this slot of its unit. Cards in other slots neither
// permit a start nor take part in the choice of a voice.
constexpr int MainDressSlot = 1;

const engine::Rx<int>& QuestStaminaNow() { return Common::Data().User().QuestStamina.CurrentStamina; }

void OpenStaminaRecovery() { Common::MainCanvas().ItemWindow()->SetStaminaKind(ItemData::StaminaKind::Quest); }

}  // namespace

void QuestUnitSelectPanel::Initialization() {
  // A second call must not reach the subscriptions below, or one tap would save the deck and start
  // twice.
  if (Initialized) return;
  SimplePanel::Initialization();
  SetParentAndRootAndInitializationUis(*this, {BattleStartButton, _deckViewPanel, _enemyInfoButton});
  // Dead until OnFinishedLoadDeck, so a deck that has not come yet can be neither saved nor sent.
  BattleStartButton->SetInteractable(false);
  BattleStartButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { SaveDeckAndGo(); });
  _enemyInfoButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { engine::Start(*this, OpenEnemyInfo()); });
  _enemyInfoButton->Hide();

  QuestSelectData::Filled(Data().CurrentStageData).Subscribe(*this, [this](const QuestStageRecord& stage) {
    SetStageData(stage);
    ShowStaminaLeft();
  });
  QuestStaminaNow().Changes().Subscribe(*this, [this] { ShowStaminaLeft(); });
  Window().DeckData()->IsFinishedLoadDeck.Subscribe(*this, [this](bool isLoaded) {
    if (isLoaded) OnFinishedLoadDeck();
  });
  // Who has tapped on through the wait may still do so where a battle begins now.
  engine::As<ScreenBase>(Parent)->IsReadyAsObservable().Subscribe(*this, [this, begin = engine::Time::UnscaledNow()] {
    engine::QuickTaps::EndsTaps(BattleStartButton->SceneObject(), begin);
  });
}

void QuestUnitSelectPanel::Show() {
  SimplePanel::Show();
  // Lowered again here, so a panel that is shown after an earlier start can start once more and
  // updates its forecast.
  IsMovingToBattle = false;
  ShowUis({BattleStartButton, _deckViewPanel});
  _deckViewPanel->SetUnitSelectButtonVisible(false);
  AnalyticsUtility::Track(Define::AnalyticsTrackEvent::Battle::ShowReady);
}

void QuestUnitSelectPanel::SetStageData(const QuestStageRecord& stage) {
  SelectDeckByStage(stage);
  SetEnemyInfoPopup(stage);
  _stageNameText->SetText(stage->StageName);
  StaminaText->SetText(std::to_string(stage->Stamina));
}

QuestUnitSelectPanel::Price QuestUnitSelectPanel::CurrentPrice() {
  // In the order of Price: the cost, then what is owned. ShowStaminaLeft unpacks the pair by
  // position.
  return {Data().CurrentStageData.Value()->Stamina, QuestStaminaNow().Value()};
}

void QuestUnitSelectPanel::ShowStaminaLeft() {
  // A stamina change that arrives after the start was sent may already have the cost taken off.
  // From 50 with a cost of 10 the text would then turn from "50 → 40" into "40 → 30".
  if (!_staminaLeftText || IsMovingToBattle) return;
  auto [cost, now] = CurrentPrice();
  int left = now - cost;
  // With a cost of 40, owning 30 gives -10 and the text reports a lack of 10, while owning 50
  // gives "50 → 10". A rest of exactly 0 is enough, as in IsNotEnoughStamina.
  _staminaLeftText->SetText(left < 0
                                ? "<color=lack_light>" + std::to_string(-left) + " 不足</color>"
                                : std::to_string(now) + " → <color=gain_light>" + std::to_string(left) + "</color>");
}

void QuestUnitSelectPanel::SelectDeckByStage(const QuestStageRecord& stage) {
  // The first stage finds the flag down and picks its default deck. Later stages return here, so
  // the deck chosen since then stays.
  if (std::exchange(_isLoadedDefaultDeck, true)) return;
  Window().DeckData()->CurrentDeckNumber.SetForced(stage->DefaultDeckNumber);
}

void QuestUnitSelectPanel::SetEnemyInfoPopup(const QuestStageRecord& stage) {
  // The popup gets its stage now, ahead of being opened; OpenEnemyInfo later adds the recommended
  // decks. A stage with no enemies listed has no button to open it.
  Popups().QuestEnemyInfoPopup()->SetData(stage);
  _enemyInfoButton->SetVisible(!stage->EnemyInfoList.empty());
}

engine::Routine QuestUnitSelectPanel::OpenEnemyInfo() {
  Hold lock = Hold::Button(_enemyInfoButton);
  auto decks = co_await Controller().GetRecommendDeckList(Data().CurrentQuestKind.Value(),
                                                          Data().CurrentStageData.Value()->StageId);
  Common::PopUp().Custom(Popups().QuestEnemyInfoPopup()).SetRecommendDeckData(decks->RecommendDeckList).Show();
}

void QuestUnitSelectPanel::OnFinishedLoadDeck() { BattleStartButton->SetInteractable(true); }

void QuestUnitSelectPanel::SaveDeckAndGo() {
  // The start waits for the save's callback, so the deck it names has been stored. The flag is
  // read inside the callback, not at the tap, since a start may have gone out while the save was
  // running.
  auto save = Window().DeckController()->SaveDeck({*this, [this] {
                                                     if (!IsMovingToBattle) GoToBattle();
                                                   }});
  // SaveDeck may return nothing, and then there is nothing to hand the button's hold to.
  if (save) save->Holding(Hold::Button(BattleStartButton));
}

void QuestUnitSelectPanel::GoToBattle() {
  // Checked before stamina, so the player is not sent to recover stamina for a deck that would be
  // refused anyway.
  if (IsEmptyDeck()) return Common::PopUp().Info(Define::Deck::StartText::NoMainDress).Show();
  if (IsNotEnoughStamina()) return OfferStaminaRecovery();
  ExecuteInitializeStage(false, {*this, [this] { SetTransitionCodeForAfterBattle(); }});
}

void QuestUnitSelectPanel::OfferStaminaRecovery() {
  Common::PopUp().Select(Define::Deck::StartText::NoStamina, {*this, OpenStaminaRecovery}).Show();
}

CardRecords QuestUnitSelectPanel::MainCards() const {
  CardRecords cards;
  DeckRecord deck = Window().DeckData()->CurrentDeck();
  for (auto& unit : deck->UnitList) {
    for (auto& slot : unit->CardList) {
      // A UserCardId of 0 means that the slot is empty. Three units with one main slot empty give
      // two cards, and IsEmptyDeck is true when all of them are empty.
      if (slot->UnitSlotNumber == MainDressSlot && slot->Card->UserCardId != 0) cards.push_back(slot->Card);
    }
  }
  return cards;
}

bool QuestUnitSelectPanel::IsNotEnoughStamina() {
  return QuestStaminaNow().Value() < Data().CurrentStageData.Value()->Stamina;
}

void QuestUnitSelectPanel::ExecuteInitializeStage(bool isDemo, engine::Callback callBack) {
  // Raised before the request, so a save callback or a stamina change that comes in the meantime
  // already sees it.
  IsMovingToBattle = true;
  BattleStartButton->SetInteractable(false);
  // Copied once, so the scene is loaded for the kind that was sent even if the current kind
  // changes before the answer.
  CorvaneServer::QuestKind kind = Data().CurrentQuestKind.Value();
  Controller()
      .InitializeStage(Window().DeckData()->CurrentDeck()->DeckNumber, Data().CurrentStageData.Value()->StageId, kind,
                       isDemo)
      .OnFailed(*this,
                [this] {
                  // The flag falls before the button revives, so the next tap gets through the
                  // check in SaveDeckAndGo. OnFinishedLoadDeck is virtual, so a subclass's own way
                  // of enabling the start applies here too.
                  IsMovingToBattle = false;
                  OnFinishedLoadDeck();
                })
      .Subscribe(*this, [this, kind, callBack] {
        MoveToBattleScene(kind);
        callBack();
      });
}

void QuestUnitSelectPanel::MoveToBattleScene(CorvaneServer::QuestKind questKind) {
  PlayRandomDeckVoice();
  QuestDeparture::LoadBattleScene(questKind);
}

void QuestUnitSelectPanel::PlayRandomDeckVoice() {
  CardRecords cards = MainCards();
  // GoToBattle has ruled out an empty list, but subclasses can call this directly, and there would
  // be no card to pick from.
  if (cards.empty()) return;
  CardRecord card = GenericUtility::RandomAt(cards);
  // The costume's own line is preferred. The character's line is the fallback and is played
  // without a check that it exists.
  std::string ofCostume = Define::Voice::Prefix::BattleStart + StringExtensions::ToLower(card->Costume3dId);
  std::string ofCharacter =
      Define::Voice::Prefix::BattleStart + StringExtensions::ToLower(engine::NameOf(card->CharacterKind));
  Common::Sound().PlayVoice(Common::Sound().ContainsVoiceJukeboxLocation(ofCostume) ? ofCostume : ofCharacter);
}

void QuestUnitSelectPanel::SetTransitionCodeForAfterBattle() {
  CorvaneServer::QuestKind kind = Data().CurrentQuestKind.Value();
  std::string number = std::to_string(static_cast<int>(kind));
  // This form stays for kinds other than WeekDay and Main. WeekDay swaps the prefix for "quest/",
  // and Main also adds chapter, stage and difficulty: stage s2 of chapter c1 at difficulty 1 ends
  // in "/c1/s2/1".
  std::string code = "nymphEvent/" + number;
  if (kind == CorvaneServer::QuestKind::WeekDay) code = "quest/" + number;
  if (kind == CorvaneServer::QuestKind::Main) {
    code = "quest/" + number + "/" + Data().CurrentChapterId() + "/" + Data().CurrentStageData.Value()->StageId + "/" +
           std::to_string(static_cast<int>(Data().CurrentDifficulty.Value()));
  }
  Common::Window().SetTransitionCode(code);
}
