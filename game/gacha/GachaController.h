#pragma once
#include "game/card/core/CardApi.h"
#include "game/framework/component/ControllerBase.h"
#include "game/gacha/GachaApi.h"
#include "game/gacha/GachaData.h"
#include "game/gacha/fwd.h"

class GachaController : public ControllerBase {
public:
  void OnInitialization() override;
  void OnRemove() override { EndDraw(); }

  void GetList();
  // The same, but during a draw its result asks for it.
  void Renew();
  // Of each of these only the latest counts.
  void GetDetail(const GachaMachineInfo& info);
  void GetDescriptionHtml(const GachaMachineInfo& info);
  void GetOdds(const GachaMachineInfo& info);
  void GetCardByMoukoWithMaxParameter(const CorvaneServer::CardUserCardResponse& targetCard);

  // Toasts and the back key rest until EndDraw, which comes by itself when nothing was drawn.
  void ExecuteGacha(const CorvaneServer::GachaExecuteGachaRequest& request);
  void EndDraw();
  // Whether the machine is shown as it was before the last draw, since the server has refused to tell the news.
  bool ShowsOldDetail() const { return _showsOldDetail; }

private:
  void ReturnToShownMachine();
  void StoreDetail(const engine::Rec<CorvaneServer::GachaGetGachaDetailResponse>& detail);

  GachaApi _gachaApi;
  CardApi _cardApi;
  engine::Ref<GachaData> _gachaData;
  std::optional<GachaMachineInfo> _shownMachine;
  bool _showsOldDetail = false;
  engine::SubscriptionSlot _detailCall, _descriptionCall, _oddsCall, _cardCall;
  engine::Ref<ToastManager> _restingToasts;  // during a draw
  FIELDS_ON(ControllerBase)
};
