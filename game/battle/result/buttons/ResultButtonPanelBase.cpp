/*
 * Runs the buttons at the end of a result: shows them, leads to other screens by transition codes,
 * and starts another stage. PlaySequence brings the panel in and, on auto quest, goes on by itself
 * through AgainBattle. Derived panels set up their buttons with Offer and OfferCode. A new fight
 * goes through InitializeStage, which asks the server-side start once and enters when that
 * succeeds.
 */
#include "game/battle/result/buttons/ResultButtonPanelBase.h"

#include "engine/ui/QuickTaps.h"
#include "game/battle/result/frame/ResultWindow.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/quest/QuestDeparture.h"
#include "game/quest/QuestSelectController.h"
#include "game/services/item/ItemWindow.h"

std::string ResultButtonPanelBase::GetTransitionCode(const StageData& stage, const std::string& stageId) {
  using enum CorvaneServer::QuestKind;
  // The slash belongs to the tail, so an empty id adds nothing and the code ends at the list.
  std::string tail = stageId.empty() ? "" : "/" + stageId;
  switch (stage.QuestKind) {
    case NymphEvent:
      // For the list this event opens its own top screen, so the quest part appears just when a
      // stage follows.
      return tail.empty() ? "nymphEvent" : "nymphEvent/quest" + tail;
    case Tower:
      return tail.empty() ? "towerEvent" : "towerEvent/quest" + tail;
    case TeamRaid:
      return tail.empty() ? "teamRaid" : "teamRaid/quest/" + stage.QuestId + tail;
    case RuneEvent:
      return "runeEvent/quest/" + stage.ChapterId + tail;
    case BoxGacha:
      return "boxGachaEvent/" + stage.QuestId + (stage.IsBoss ? "/boss" : "/quest") + tail;
    default:
      return "quest/" + std::to_string(static_cast<int>(stage.QuestKind)) + "/" + stage.ChapterId + tail;
  }
}

engine::Routine ResultButtonPanelBase::PlaySequence() {
  engine::QuickTaps::EndsTaps(SceneObject());  // the hand that turned the pages may rest where a button comes
  co_await TransitionFadePanelBase::PlaySequence();
  // Started and not awaited, so the auto quest below doesn't wait for the buttons to finish
  // sliding in.
  engine::Start(*this, PlayTransitionConteiners());
  co_await engine::NextFrame();
  if (Common::Data().IsAutoQuest()) AgainBattle();
}

void ResultButtonPanelBase::Offer(SimpleButton& button, engine::Action action, bool isOffered) {
  button.Initialization();
  button.Show();
  button.OnEnabledClickAsObservable().Subscribe(*this, std::move(action));
  button.ParentObject()->Transform()->Parent()->SceneObject()->SetActive(
      isOffered);  // its row, above the part that slides
}

void ResultButtonPanelBase::OfferCode(SimpleButton& button, const std::string& code, bool isOffered) {
  // The code is captured by value, because the tap comes long after the caller's string may be
  // gone.
  Offer(
      button, [code] { Common::SceneTransition().Transit(TransitionCode(code)); }, isOffered);
}

void ResultButtonPanelBase::InitializeStage(int deckNumber, const std::string& stageId, engine::Action enter) {
  // The flag is released on failure alone. After a success it stays set, so no tap can start
  // another stage while the scene changes.
  if (std::exchange(_isStarting, true)) return;  // a second tap would pay the stamina again
  engine::Ref<QuestSelectController> quests = Controller().ResultWindow().QuestSelectController();
  quests->InitializeStage(deckNumber, stageId, Stage().QuestKind, false)
      .OnFailed(*this, [this] { _isStarting = false; })
      .Subscribe(*this, std::move(enter));
}

// A deck number of 0 stands for a stage whose data isn't there.
bool ResultButtonPanelBase::IsStageKnown() const { return Stage().DeckNumber != 0; }

void ResultButtonPanelBase::ShowCost(engine::TextGraphic& text, int cost) const {
  text.SetText(std::to_string(cost));
  text.Transform()->Parent()->SceneObject()->SetActive(IsStageKnown());
}

void ResultButtonPanelBase::ExecuteInitializeStage() {
  if (!IsStageKnown()) {  // the player chooses a deck
    // Auto quest ends here, as it can't go on while the player has to choose.
    Common::Data().SetIsAutoQuest(false);
    return Common::SceneTransition().Transit(TransitionCode(GetTransitionCode(Stage(), Stage().StageId)));
  }
  InitializeStage(Stage().DeckNumber, Stage().StageId, [this] { QuestDeparture::LoadBattleScene(Stage().QuestKind); });
}

bool ResultButtonPanelBase::HasStamina() const {
  // Having exactly the price is enough.
  return Common::Data().User().QuestStamina.CurrentStamina.Value() >= Stage().Stamina;
}

void ResultButtonPanelBase::OfferStaminaRecovery() {
  namespace Texts = Define::Battle::TextContent;
  // Turned off before the question appears, so that auto quest doesn't go on while the player
  // decides.
  Common::Data().SetIsAutoQuest(false);
  auto recover = [] { Common::MainCanvas().ItemWindow()->SetStaminaKind(ItemData::StaminaKind::Quest); };
  Common::PopUp().Select(Texts::Replace(Texts::EmptyStamina), {*this, recover}).Show();
}
