/*
 * Adapts the unit selection to stages that may be paid for with boss tickets. SetStageData looks
 * up the event's record of the stage; the price, the shortage checks and the labels rest on it, so
 * they need it to have run first. The start button is judged when the decks have loaded and again
 * when stamina changes, and a tap while it is disabled leads to ExplainShortage.
 */
#include "engine/text/TextGraphic.h"
#include "game/card/deck/DeckData.h"
#include "game/core/define/Transition.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/event/box/BoxGachaEventData.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/Common.h"
#include "game/net/records/Quests.h"
#include "game/quest/start/QuestUnitSelectPanel.h"
#include "game/shop/consume/Currency.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

// A boss costs tickets in place of stamina. The start is disabled while either is short, and says why when tapped.
class BoxGachaEventUnitSelectPanel : public QuestUnitSelectPanel {
public:
  void OnInitialization() override {
    BattleStartButton->OnDisabledClickAsObservable().Subscribe(*this, [this] { ExplainShortage(); });
    Common::Data().User().QuestStamina.CurrentStamina.Changes().Subscribe(*this, [this] {
      // Before the decks are loaded a change of stamina is passed over, as it could otherwise
      // enable the start too early.
      if (Window().DeckData()->IsFinishedLoadDeck.Value()) OnFinishedLoadDeck();
    });
  }

private:
  void SetStageData(const QuestStageRecord& stage) override {
    QuestUnitSelectPanel::SetStageData(stage);
    // Must come before the lines below, since IsBoss and CurrentPrice read _stageData.
    _stageData = EventData().GetBoxGachaStageByStageId(stage->StageId);
    _staminaNameText->SetText(IsBoss() ? "消費デーモンコア" : "消費スタミナ");
    StaminaText->SetText(std::to_string(CurrentPrice().Cost));
    if (IsBoss() && Ticket().Has()) Currency::LoadSmallIcon(*_ticketIcon, Ticket()->IconAssetName);
  }

  // For a boss that costs 3 with 5 tickets owned this is Price{3, 5}; other stages keep the base's
  // price.
  Price CurrentPrice() override {
    return IsBoss() ? Price{_stageData->ConsumeBossTicketCount, Ticket()->Amount}
                    : QuestUnitSelectPanel::CurrentPrice();
  }
  // A boss is never held back by low stamina, whatever the base would say.
  bool IsNotEnoughStamina() override { return !IsBoss() && QuestUnitSelectPanel::IsNotEnoughStamina(); }
  // Owning exactly the cost is enough: 3 tickets for a cost of 3 pass, 2 do not.
  bool IsNotEnoughTicket() { return IsBoss() && Ticket()->Amount < _stageData->ConsumeBossTicketCount; }

  void OnFinishedLoadDeck() override {
    // Once the move to battle has begun the button is left alone, so a late change of stamina
    // cannot enable it again.
    if (!IsMovingToBattle) BattleStartButton->SetInteractable(!IsNotEnoughStamina() && !IsNotEnoughTicket());
  }

  void ExplainShortage() {
    if (IsMovingToBattle) return;
    // IsBoss makes the two shortages exclude each other, so one explanation at most is given; with
    // neither, the tap does nothing.
    if (IsNotEnoughStamina()) return OfferStaminaRecovery();
    if (IsNotEnoughTicket()) Common::PopUp().Info("デーモンコアが足りません").Show();
  }

  void SetTransitionCodeForAfterBattle() override {
    // Joins the event's root code and the quest id with a slash, so the code names this very
    // quest.
    Common::Window().SetTransitionCode(Define::TransitionCode::Root::BoxGachaEvent + ("/" + EventData().QuestId));
  }

  BoxGachaEventData& EventData() const { return *RootWindow->GetData<BoxGachaEventData>(); }
  bool IsBoss() const { return _stageData->Stage->IsBossBattle; }
  static engine::Rec<CorvaneServer::CommonItemResponse> Ticket() {
    return BoxGachaEventData::Ticket(Define::BoxGachaEvent::EventItemMoukoKind::BossTicket);
  }

  engine::Ref<engine::TextGraphic> _staminaNameText;
  engine::Ref<ImageLoader> _ticketIcon;  // shows the stamina until it loads
  BoxStageRecord _stageData;

  FIELDS_ON(QuestUnitSelectPanel, _staminaNameText, _ticketIcon)
};

REGISTER(BoxGachaEventUnitSelectPanel);
