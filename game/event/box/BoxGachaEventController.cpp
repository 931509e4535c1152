/*
 * Asks the server for the event's state and stores the answers in the window's data, where the
 * panels and popups watch them. Draws and box changes run as routines: they hide the open result,
 * wait for the server and then bring the data up to date. Both take the box's id from the stored
 * gacha detail, so GetGachaDetail must have been answered before either starts.
 */
#include "game/event/box/BoxGachaEventController.h"

#include "game/boot/AnalyticsUtility.h"
#include "game/core/define/Analytics.h"
#include "game/event/box/BoxGachaEventData.h"
#include "game/event/box/BoxGachaEventPopupScreen.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Common.h"

REGISTER(BoxGachaEventController);

BoxGachaEventData& BoxGachaEventController::Data() const { return *RootWindow->GetData<BoxGachaEventData>(); }
BoxGachaEventPopupScreen& BoxGachaEventController::Popups() const {
  return *RootWindow->GetScreen<BoxGachaEventPopupScreen>();
}

ApiCall<CorvaneServer::BoxGachaEventTopResponse> BoxGachaEventController::GetBoxGachaEventTop() {
  return _api.GetBoxGachaEventTop({Data().QuestId}).OnAnswer(*this, [this](const auto& top) {
    // The chapter ids go in before the answer, so that whoever reacts to the answer finds them
    // already there.
    Data().ChapterId = top->ChapterId;
    Data().EpisodeChapterId = top->EpisodeChapterId;
    Data().TopResponse.SetForced(top);
  });
}

ApiCall<CorvaneServer::BoxGachaEventGetBossBattleListResponse> BoxGachaEventController::GetBossBattleList() {
  return _api.GetBossBattleList({Data().QuestId}).OnAnswer(*this, [this](const auto& bosses) {
    Data().BossBattleListResponse.SetForced(bosses);
    Data().ChapterId = bosses->ChapterId;
  });
}

ApiCall<CorvaneServer::BoxGachaEventGetGachaDetailResponse> BoxGachaEventController::GetGachaDetail() {
  return _api.GetGachaDetail({Data().QuestId}).OnAnswer(*this, [this](const auto& detail) {
    Data().GachaDetailResponse.Set(detail);
  });
}

void BoxGachaEventController::ExecuteGacha(int drawCount) {
  int tickets = BoxGachaEventData::Ticket(Define::BoxGachaEvent::EventItemMoukoKind::ItemGachaTicket)->Amount;
  // The tickets must cover the whole count: with 7 of them a draw of 10 does nothing, and is not
  // cut down to 7.
  if (!Data().IsPlayingGachaResultSequence && tickets >= drawCount) engine::Start(*this, Draw(drawCount));
}

engine::Routine BoxGachaEventController::Draw(int drawCount) {
  BoxGachaEventData& data = Data();
  // Held until the routine ends, on the early return too. As the popup's sequence is awaited at
  // the end, another draw stays refused until that is over.
  Hold playing = Hold::Flag(data, data.IsPlayingGachaResultSequence);
  Popups().HideResultPopup();
  auto detail = data.GachaDetailResponse.Value();
  auto call = _api.ExecuteGacha({data.QuestId, detail->BoxId, drawCount});
  auto result = co_await call.Try();
  // An answer without results is treated like a failed call: no popup opens, and the stored result
  // stays that of the previous draw.
  if (!result || (*result)->ResultList.empty()) {
    GetGachaDetail();  // the panel still shows what was before the last draw
    co_return;
  }
  // Set before the response, so that those who react to it read the count of this draw.
  data.LastDrawGachaCount = drawCount;
  data.ExecuteGachaResponse.Set(*result);
  // The answer has the lineup after the draw, so the detail is not asked for again.
  detail.Edit().CurrentLineup = (*result)->CurrentLineup;
  AnalyticsUtility::Track(Define::AnalyticsTrackEvent::Quest::ExecuteGachaAtBoxGachaEvent);
  co_await Popups().ShowResultPopup();
}

// Nothing is sent until the player agrees, since there is no way back to the earlier box.
void BoxGachaEventController::ExecuteResetWithConfirm() {
  auto reset = [this] { engine::Start(*this, ExecuteResetRequest("ラインナップを切り替えました。")); };
  Common::PopUp()
      .Select("ラインナップを次の箱に\n切り替えますか？\n\n※次の箱に切り替えた場合、\n前の箱に戻ることはできません",
              {*this, reset})
      .Show();
}

void BoxGachaEventController::ExecuteResetWithAuto() {
  engine::Start(*this, ExecuteResetRequest("ラインナップをすべて獲得したため、\nラインナップを次の箱に切り替えます"));
}

// The text is taken by value because the routine goes on after its caller has returned, when a
// reference to a temporary string would be dead.
engine::Routine BoxGachaEventController::ExecuteResetRequest(std::string successText) {
  // Keeps the screen dark from the hiding of the old result until the routine ends.
  Hold dark = Common::PopUp().HoldDark();
  Popups().HideResultPopup();
  auto call = _api.ResetGacha({Data().QuestId, Data().GachaDetailResponse.Value()->BoxId});
  bool isChanged = static_cast<bool>(co_await call.Try());
  if (isChanged) Common::PopUp().Info(successText).Show();
  // Asked for in both cases: after a success to show the next box, after a failure because the
  // stored detail may be out of date.
  GetGachaDetail();
}
