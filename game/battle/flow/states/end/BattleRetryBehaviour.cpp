/*
 * Settles a lost battle by offering a retry paid in jewels. Execute fetches the price, stores it
 * in the battle data and keeps asking until the answer is Retry or Retire, or until the jewels do
 * not suffice. The pop-ups answer through a ResultSubject whose stream Execute awaits. Only Retry
 * leads to RequestRetry, which calls the server, rebuilds the turn queue from the revived party
 * and goes back into the battle; otherwise NextState follows.
 */
#include "game/battle/flow/states/end/BattleRetryBehaviour.h"

#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/flow/BattleTimeScaleController.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/session/BattleApiController.h"
#include "game/battle/flow/session/BattleWindow.h"
#include "game/battle/hud/menu/BattleRetryPopUp.h"
#include "game/core/TextManager.h"
#include "game/core/define/Name.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/component/Hold.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/net/records/CommonResponse.h"

REGISTER(BattleRetryBehaviour);

engine::Routine BattleRetryBehaviour::Execute() {
  Common::Data().SetIsAutoQuest(false);
  BattleWindow()->CloseMenu();
  if (Query()->IsSabbath() || !Query()->StageMaster()->CanRetry) co_return NextState();
  Decision decision = Decision::AskAgain;
  Hold dark;  // between two questions
  while (decision == Decision::AskAgain) {
    auto price = *co_await Api()->GetConfirmRetry();
    Query()->BattleData().PaymentData = price;
    // Leaves the loop with decision still AskAgain, which the test below treats like a refusal.
    // With 80 jewels and a price of 100 no question is shown at all.
    if (Common::Data().User().Jewel.Value()->TotalJewel < price->NecessaryJewelAmount) break;
    dark.Release();
    decision = *co_await RequestRetryByJewel();
    if (decision == Decision::AskAgain) dark = Common::PopUp().HoldDark();
  }
  // Undoes the pause set by RequestRetryByJewel, and has to come before RequestRetry waits at
  // normal speed.
  TimeScale()->Reset();
  if (decision != Decision::Retry) co_return NextState();
  co_await RequestRetry();
}

engine::Stream<BattleRetryBehaviour::Decision> BattleRetryBehaviour::RequestRetryByJewel() {
  engine::ResultSubject<Decision> decided;
  auto deciding = [this, decided](Decision decision) {
    return engine::Callback(*this, [decided, decision]() mutable { decided.Set(decision); });
  };
  // Backing out of the offer needs a second confirmation. Its other button yields AskAgain, so
  // Execute fetches the price again and repeats the offer.
  auto askToRetire = [deciding] {
    std::string text = TextManager::Get(Define::Name::Master::BattleText, "PopupRetireSelect").value_or("");
    Common::PopUp()
        .Select(text, deciding(Decision::Retire), deciding(Decision::AskAgain), /*isUnscaledTime=*/true)
        .Show();
  };
  // Built once and kept, since AskAgain can bring the code here several times.
  if (!_paymentPopup)
    _paymentPopup = BattleWindow()->AddComponentUi(_paymentPopupTemplate, BattleWindow()->Transform());
  auto price = Query()->BattleData().PaymentData;
  std::string text =
      "ジュエル" + std::to_string(price->NecessaryJewelAmount) + "個を使用してリトライできます。\nリトライしますか？";
  Common::PopUp()
      .Custom(_paymentPopup)
      .PopUp(price, text, {*this, askToRetire}, deciding(Decision::Retry), /*isUnscaledTime=*/true)
      .HideCloseButton()
      .Show();
  // The pop-ups run on unscaled time, so they still work while the battle is paused.
  TimeScale()->Pause();
  return decided;
}

engine::Routine BattleRetryBehaviour::RequestRetry() {
  auto query = Query();
  // A battle that was resumed lost has played no turn yet.
  if (!query->CurrentTurnLog.Has()) {
    query->CreateTurnQueue();
    query->CreateCurrentTurn();
  }
  co_await Api()->Retry();
  // The next turn and the next wave both go on from the revived party.
  query->CurrentTurnLog.Edit().Units = query->GetInitialUnits();
  // The queue is built again after the server call, because the one made above predates the retry.
  // An empty one leaves no turn to go on with.
  if (query->CreateTurnQueue().empty()) Fail("ターンログがありません.");
  ReviveUnits();
  co_await DelayAtNormalSpeed(_rivivalDuration);
  StateTransition(query->ExistOnlyNextWaveLog() ? StateName::WaveEnd : StateName::ActionSequence);
}

void BattleRetryBehaviour::ReviveUnits() {
  for (auto& unit : Query()->GetInitialUnits()) {
    BattlePawn pawn = Query()->GetPawnData(unit->Id);
    // A unit may have no pawn, and then there is nothing to redraw. Enemies are redrawn too, but
    // the steps after the ally test are for the party only.
    if (!pawn) continue;
    ShowUnit(unit);
    if (!pawn->IsAlly()) continue;
    if (!Query()->IsAntiRevive(pawn)) pawn->Puppet->HideAntiReviveLoop();
    const std::string& costume = Query()->GetUnitMaster(unit->Id)->AfterMetamorphoseCostumeId;
    // Compared first, so that a puppet already wearing the costume is not transformed again.
    if (pawn->Puppet->CostumeId() != costume) pawn->Puppet->Metamorphosis(costume);
  }
}
