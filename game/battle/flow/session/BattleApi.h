#pragma once
#include "game/core/define/Battle.h"
#include "game/net/ApiBase.h"

// The calls of a running battle. Quests and the arena have a controller each on the server.
class BattleApi : public ApiBase {
public:
  using BattleKind = Define::Battle::BattleKind;

  // Hears the name of a call that has failed while the player stays: unreadable, without its record, or refused with a
  // mere message.
  engine::CallbackOf<const std::string&> OnUnusable;

  ApiCall<CorvaneServer::BattleGetBattleDataResponse> GetBattleData(BattleKind kind) const;
  ApiCall<CorvaneServer::BattleExecuteSkillResponse> ExecuteSkill(
      BattleKind kind, const CorvaneServer::BattleExecuteSkillRequest& request) const;
  ApiCall<CorvaneServer::QuestBattleGetConfirmRetryResponse> GetConfirmRetry() const;
  ApiCall<CorvaneServer::QuestBattleRetryResponse> Retry() const;
  ApiCall<CorvaneServer::BattleRetireResponse> Retire(BattleKind kind) const;
  ApiCall<CorvaneServer::BattleDrawResponse> Draw() const;
  ApiCall<> UpdateClearTime(const CorvaneServer::QuestSelectorUpdateClearTimeRequest& request) const;

private:
  template <class Call>
  Call Watched(const char* name, Call call) const;
};
