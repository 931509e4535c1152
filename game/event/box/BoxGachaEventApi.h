/*
 * Declares the server calls of the box gacha event, which the controller makes and whose answers
 * it stores.
 */
#pragma once
#include "game/net/ApiBase.h"
#include "game/net/records/Events.h"

class BoxGachaEventApi : public ApiBase {
public:
  ApiCall<CorvaneServer::BoxGachaEventTopResponse> GetBoxGachaEventTop(
      const CorvaneServer::BoxGachaEventTopRequest& request) const;
  // The answer names the chapter too, as that of the top does.
  ApiCall<CorvaneServer::BoxGachaEventGetBossBattleListResponse> GetBossBattleList(
      const CorvaneServer::BoxGachaEventGetBossBattleListRequest& request) const;
  // The BoxId in this answer is the one that draws and resets must send.
  ApiCall<CorvaneServer::BoxGachaEventGetGachaDetailResponse> GetGachaDetail(
      const CorvaneServer::BoxGachaEventGetGachaDetailRequest& request) const;
  ApiCall<CorvaneServer::BoxGachaEventExecuteGachaResponse> ExecuteGacha(
      const CorvaneServer::BoxGachaEventExecuteGachaRequest& request) const;
  // Carries no data back, so the detail must be fetched again afterwards.
  ApiCall<> ResetGacha(const CorvaneServer::BoxGachaEventResetGachaRequest& request) const;
  // For the result of a battle; the window has these stages from its top.
  ApiCall<CorvaneServer::BoxGachaEventGetNormalQuestListResponse> GetNormalQuestList(
      const CorvaneServer::BoxGachaEventGetNormalQuestListRequest& request) const;
};
