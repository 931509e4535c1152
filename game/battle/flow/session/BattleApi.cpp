/*
 * Sends the battle's requests to the server, choosing the quest or the Sabbath address by the kind
 * of battle. Calls that the battle depends on pass through Watched, which reports an unusable end
 * by the call's name through OnUnusable. That callback has to be set before the first call.
 */
#include "game/battle/flow/session/BattleApi.h"

#include "engine/app/App.h"
#include "game/core/define/Api.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Battle.h"
#include "game/net/records/Errors.h"
#include "game/net/records/Quests.h"
#include "game/net/records/Response.h"

namespace {

namespace QuestUri = Define::Battle::Const::Uri::QuestBattle;
namespace SabbathUri = Define::Battle::Const::Uri::SabbathBattle;

}  // namespace

// Hands the call back unchanged, so the caller can still attach to its answer. OnUnusable is
// copied when the call is made, and a later change does not reach calls under way. The name is
// kept as a bare pointer, so it must be a string literal or live as long.
template <class Call>
Call BattleApi::Watched(const char* name, Call call) const {
  // After the other failures the server's layer leads away by itself.
  call.End().Subscribe(engine::App::Owner(), [name, tell = OnUnusable](ApiEnd::Kind end) {
    using enum ApiEnd::Kind;
    if (end == Unusable || end == Refused) tell(name);
    // That message would go with the battle: first it is read.
    if (end == Noticed) {
      // First() limits this to one report, though popups may be hidden many times later.
      Common::PopUp().HideAllAsObservable().First().Subscribe(engine::App::Owner(), [=] { tell(name); });
    }
  });
  return call;
}

ApiCall<CorvaneServer::BattleGetBattleDataResponse> BattleApi::GetBattleData(BattleKind kind) const {
  auto path = kind == BattleKind::Sabbath ? SabbathUri::ApiGetBattleData : QuestUri::ApiGetBattleData;
  return Watched("GetBattleData", Server().Post(path));
}

ApiCall<CorvaneServer::BattleExecuteSkillResponse> BattleApi::ExecuteSkill(
    BattleKind kind, const CorvaneServer::BattleExecuteSkillRequest& request) const {
  auto path = kind == BattleKind::Sabbath ? SabbathUri::ApiExecuteSkill : QuestUri::ApiExecuteSkill;
  return Watched("ExecuteSkill", Server().Post(path, request));
}

ApiCall<CorvaneServer::QuestBattleGetConfirmRetryResponse> BattleApi::GetConfirmRetry() const {
  return Watched("GetConfirmRetry", Server().Post(QuestUri::ApiGetConfirmRetry));
}

// Confirming and retrying exist for quests only, so neither takes a kind; Draw likewise exists
// only for the Sabbath.
ApiCall<CorvaneServer::QuestBattleRetryResponse> BattleApi::Retry() const {
  return Watched("Retry", Server().Post(QuestUri::ApiRetry));
}

ApiCall<CorvaneServer::BattleRetireResponse> BattleApi::Retire(BattleKind kind) const {
  return Watched("Retire", Server().Post(kind == BattleKind::Sabbath ? SabbathUri::ApiRetire : QuestUri::ApiRetire));
}

ApiCall<CorvaneServer::BattleDrawResponse> BattleApi::Draw() const {
  return Watched("Draw", Server().Post(SabbathUri::ApiDraw));
}

// Not watched: a failure here is not reported through OnUnusable and so does not disturb the
// battle.
ApiCall<> BattleApi::UpdateClearTime(const CorvaneServer::QuestSelectorUpdateClearTimeRequest& request) const {
  return Server().Post(QuestUri::ApiUpdateClearTime, request);
}
