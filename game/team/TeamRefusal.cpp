/*
 * Turns a table of error codes and reactions into the callback that an API call runs when the
 * server refuses it. Handler binds the table and the actions to an owner, and ReactToRefusal looks
 * up the code at the time of the refusal.
 */
#include "game/team/TeamRefusal.h"

#include <algorithm>

#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Errors.h"
#include "game/team/TeamText.h"

namespace {

void ReactToRefusal(const CorvaneServer::ErrorResponse& error, TeamRefusal::Rules rules,
                    const TeamRefusal::Actions& actions) {
  // The first matching row wins if a code stands in the table twice. With an empty table each
  // refusal ends in TellAndLeave.
  auto rule = std::ranges::find(rules, error.ErrorCode, &TeamRefusal::Code);
  std::string message = error.Message.empty() ? TeamText("Refused") : error.Message;
  switch (rule == rules.end() ? TeamReaction::TellAndLeave : rule->Reaction) {
    case TeamReaction::Ignore:
      return;
    case TeamReaction::Succeed:
      return actions.Succeed();
    case TeamReaction::Remove:
      return actions.Remove();
    case TeamReaction::Tell:
      return Common::PopUp().Error(message).Show();
    case TeamReaction::TellAndRemove:
      return Common::PopUp().Error(message, actions.Remove).Show();
    case TeamReaction::TellAndLeave:
      return Common::PopUp().Error(message, actions.Leave).Show();
  }
}

}  // namespace

void TeamRefusal::HideAllPopUps() { Common::PopUp().HideAll(); }

AnyApiCall::RefusalCallback TeamRefusal::Handler(engine::Component& owner, Rules rules, Actions actions) {
  // The lambda copies the actions, but of the rules it copies the span and not the rows.
  return {owner, [=](const CorvaneServer::ErrorResponse& error) { ReactToRefusal(error, rules, actions); }};
}
