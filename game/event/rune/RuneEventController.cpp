/*
 * Fetches the rune event's data and carries out a generation. Answers are stored in RuneEventData,
 * where the slots are kept as well. A generation runs from the full-storage check through the
 * questions to the request built from the slots, then stores the result and hands over to
 * RuneEventDirectionController.
 */
#include "game/event/rune/RuneEventController.h"

#include "game/boot/AnalyticsUtility.h"
#include "game/core/define/Analytics.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/event/rune/RuneEventData.h"
#include "game/event/rune/RuneEventDirectionController.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/CommonResponse.h"
#include "game/rune/IRuneListData.h"
#include "game/rune/RuneUtility.h"

REGISTER(RuneEventController);

RuneEventData& RuneEventController::Data() const { return *RootWindow->GetData<RuneEventData>(); }

ApiCall<CorvaneServer::RuneEventTopResponse> RuneEventController::GetRuneEventTop() {
  return _api.GetRuneEventTop().OnAnswer(*this, [this](const auto& top) { Data().TopResponse.SetForced(top); });
}

ApiCall<CorvaneServer::RuneEventGetRuneGenerateInfoResponse> RuneEventController::GetRuneEventGenerateInfo() {
  return _api.GetRuneGenerateInfo().OnAnswer(*this, [this](const auto& info) {
    Data().GenerateInfoResponse.SetForced(info);
    // The copies in the slots carry amounts taken from the earlier info, so they must not outlive
    // it.
    Data().ResetSelectedFragment();
  });
}

engine::Routine RuneEventController::GenerateWithConfirm() {
  namespace Text = Define::RuneEvent::PopupText;
  const auto& runes = Common::Data().User().RuneCount.Value();
  // Checked before any question: with 300 of 300 runes the player sees the error and nothing is
  // sent.
  if (runes->UserRuneCount >= runes->MaxUserRuneCount) co_return Common::PopUp().Info(Text::MaxAmountError).Show();
  if (Data().IsUseStrongDrug.Value()) {
    // A refusal at either question ends the routine, with the slots left as they were.
    for (const char* question : {Text::UseStrongDrugConfirm, Text::UseStrongDrugFinalConfirm}) {
      if (!co_await Common::PopUp().Select(question).SetHeader(Text::StrongDrugHeader).Ask()) co_return;
    }
  } else if (!co_await Common::PopUp().Select(Text::GenerateConfirm).Ask()) {
    co_return;
  }
  co_await GenerateRune();
}

engine::Routine RuneEventController::GenerateRune() {
  using Item = engine::Rec<CorvaneServer::RuneEventGenerateRuneConsumeItemRequest>;
  auto itemOf = [](const RuneFragmentRecord& slot) {
    return Item::New({slot->RuneFragment->MoukoKind, slot->RuneFragment->MoukoId});
  };
  // The drug is sent only if it is switched on and owned: switched on with an amount of 0 gives
  // false. The whole request is built before the wait, so later changes to the slots don't reach
  // it.
  CorvaneServer::RuneEventGenerateRuneRequest request{
      .MainConsumeItem = itemOf(Data().SelectingMainFragment.Value()),
      .IsUseStrongDrug =
          Data().IsUseStrongDrug.Value() && Data().GenerateInfoResponse.Value()->ItemInfo->StrongDrug->Amount > 0};
  for (const RuneFragmentRecord& sub : Data().SelectingSubFragmentList.Value())
    request.SubConsumeList.push_back(itemOf(sub));
  auto result = co_await _api.GenerateRune(request);
  RuneUtility::ListData(RootWindow)->RuneList.Set({});  // it lacks the new one
  // Must come before PlayGenerateSequence, which does nothing unless it finds a result here.
  Data().GenerateRuneResponse.SetForced(result);
  RootWindow->GetController<RuneEventDirectionController>()->PlayGenerateSequence();
  AnalyticsUtility::Track(Define::AnalyticsTrackEvent::Quest::GenerateRuneAtRuneEvent);
}
