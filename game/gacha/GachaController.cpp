/*
 * Fetches what the gacha window shows and puts the answers into the shared GachaData. Detail,
 * description, odds and card each have a slot, so a late answer to an older request can't replace
 * a newer one. A draw silences toasts and the back key until EndDraw.
 */
#include "game/gacha/GachaController.h"

#include "game/core/define/Mouko.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/toast/ToastManager.h"
#include "game/framework/window/WindowBase.h"
#include "game/gacha/GachaData.h"
#include "game/gacha/GachaPopupScreen.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"

REGISTER(GachaController);

void GachaController::OnInitialization() { _gachaData = RootWindow->GetData<GachaData>(); }

void GachaController::GetList() {
  _gachaApi.GetGachaBannerList().Subscribe(*this, [this](const auto& list) { _gachaData->GachaBannerList.Set(list); });
}

void GachaController::Renew() {
  // The reference doubles as the mark of a draw: it is set from ExecuteGacha until EndDraw.
  bool isDrawing = _restingToasts != nullptr;
  if (!isDrawing) GetList();
}

void GachaController::GetDetail(const GachaMachineInfo& info) {
  auto call = _gachaApi.GetGachaDetail({info.GachaKindId, info.GachaMachineId});
  _detailCall.Subscribe(call.OnFailed(*this, [this] { ReturnToShownMachine(); }), *this, [=, this](const auto& detail) {
    // Noted only on success, so it names the machine to go back to when a later request fails.
    _shownMachine = info;
    StoreDetail(detail);
  });
}

// Else the banner of the refused one would be lit, and a second tap on it do nothing.
void GachaController::ReturnToShownMachine() {
  if (!_shownMachine || *_shownMachine == *_gachaData->SelectedGachaInfo.Value()) return;
  _gachaData->SelectedGachaInfo.Edit() = engine::Rec<GachaMachineInfo>::New(*_shownMachine);
  // The list itself is unchanged, so it is set by force to have the banners follow the restored
  // selection.
  _gachaData->GachaBannerList.SetForced(_gachaData->GachaBannerList.Value());
}

void GachaController::StoreDetail(const engine::Rec<CorvaneServer::GachaGetGachaDetailResponse>& detail) {
  // The amounts are stored before the detail is set, so whoever reacts to the detail finds them up
  // to date.
  for (auto& item : detail->GahcaShopResponse->GachaOwnItemExtResponseList) {
    Common::Data().User().SetCurrentExtUserAmount(item->MoukoKind, item->MoukoId, item->OwnAmount);
  }
  _showsOldDetail = false;
  _gachaData->GachaDetail.Set(detail);
}

void GachaController::GetDescriptionHtml(const GachaMachineInfo& info) {
  _descriptionCall.Subscribe(_gachaApi.GetGachaDescriptionHtml({info.GachaKindId, info.GachaMachineId}), *this,
                             [this](const auto& pages) { _gachaData->GachaDescription.Set(pages); });
}

void GachaController::GetOdds(const GachaMachineInfo& info) {
  _oddsCall.Subscribe(_gachaApi.GetGachaOdds({info.GachaKindId, info.GachaMachineId}), *this,
                      [this](const auto& odds) { _gachaData->GachaOdds.Set(odds); });
}

void GachaController::GetCardByMoukoWithMaxParameter(const CorvaneServer::CardUserCardResponse& targetCard) {
  // Cleared even when the card is already there: with card 5 stored and 7 on its way, asking for 5
  // again must keep the answer for 7 from replacing it.
  _cardCall.Clear();
  if (_gachaData->CardMaxParameterData.Value()->CardId == targetCard.CardId) return;
  CorvaneServer::CardGetCardByMoukoRequest request{
      .MoukoId = std::to_string(targetCard.CardId), .MoukoKind = Define::Mouko::Kind::Card, .Lv = targetCard.Lv->MaxLv};
  _cardCall.Subscribe(_cardApi.GetCardByMouko(request), *this,
                      [this](const auto& answer) { _gachaData->CardMaxParameterData.Set(answer->Card); });
}

void GachaController::ExecuteGacha(const CorvaneServer::GachaExecuteGachaRequest& request) {
  RootWindow->GetScreen<GachaPopupScreen>()->HideResultPopup();
  RootWindow->EnableBackKey = false;
  _restingToasts = Common::Toast();
  _gachaApi.ExecuteGacha(request).OnFailed(*this, [this] { EndDraw(); }).Subscribe(*this, [this](const auto& drawn) {
    // Stays true until StoreDetail receives a new detail.
    _showsOldDetail = true;
    // An empty result ends the draw at once; otherwise whoever shows the result has to call
    // EndDraw.
    if (drawn->ResultList.empty()) return EndDraw();
    _gachaData->GachaExecuteResponse.Set(drawn);
  });
}

void GachaController::EndDraw() {
  // The reference is emptied as it is read, so a further call, such as the one from OnRemove,
  // leaves the toasts alone.
  if (auto toasts = std::exchange(_restingToasts, nullptr)) toasts->Playable = true;
  if (RootWindow) RootWindow->EnableBackKey = true;
}
