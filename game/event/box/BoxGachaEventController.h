#pragma once
#include "game/event/box/BoxGachaEventApi.h"
#include "game/framework/component/ControllerBase.h"

class BoxGachaEventData;
class BoxGachaEventPopupScreen;

// Stores each answer in the window's data, and leads through draws and changes of the box.
class BoxGachaEventController : public ControllerBase {
public:
  ApiCall<CorvaneServer::BoxGachaEventTopResponse> GetBoxGachaEventTop();
  ApiCall<CorvaneServer::BoxGachaEventGetBossBattleListResponse> GetBossBattleList();
  ApiCall<CorvaneServer::BoxGachaEventGetGachaDetailResponse> GetGachaDetail();
  // From the current box. Nothing happens during another draw, or with too few tickets.
  void ExecuteGacha(int drawCount);
  void ExecuteResetWithConfirm();
  // For a box that is empty.
  void ExecuteResetWithAuto();

private:
  engine::Routine Draw(int drawCount);
  engine::Routine ExecuteResetRequest(std::string successText);
  BoxGachaEventData& Data() const;
  BoxGachaEventPopupScreen& Popups() const;

  BoxGachaEventApi _api;

  FIELDS_ON(ControllerBase)
};
