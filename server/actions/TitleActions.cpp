/*
 * Answers the client's first questions: the server's address, the two reasons that may stop a
 * login, and the terms. The flags and the version of the terms come from the scenario, the texts
 * from the content.
 */
#include "game/core/define/Api.h"
#include "game/net/records/Information.h"
#include "game/net/records/Login.h"
#include "server/Call.h"

namespace server {

namespace {

ServerEnvironmentResponse FindServer(Call& call) {
  // With both flags set this one wins, since the first throw ends the action.
  if (call.Scenario.IsBeforeRelease) throw Refusal(ErrorCodeKind::PrepareRelease);
  if (call.Scenario.RequiresUpdate) throw Refusal(ErrorCodeKind::RequireAppUpdate);
  return {.ServerUrl = call.Address};
}

LoginGetLoginLimitResponse GetLoginLimit(Call& call) {
  LoginGetLoginLimitResponse limit;
  // The text goes along even when the flag is false.
  limit.Maintenance.Edit() = {call.Scenario.IsUnderMaintenance, call.Content.Maintenance};
  limit.AcocountLocked.Edit() = {call.Scenario.HasAccountLocked, call.Content.AccountLocked};
  return limit;
}

HelpGetUserPolicyResponse GetTerms(Call& call) {
  HelpGetUserPolicyResponse terms{.Version = call.Scenario.TermsVersion};
  terms.Item.Edit() = {.ItemId = "terms", .Name = "利用規約", .Description = call.Content.Terms};
  return terms;
}

const ActionTable titleActions{
    {Define::Api::ServerEnvironmentAction::Root, FindServer},
    {Define::Api::MobileLoginAction::GetLoginLimit, GetLoginLimit},
    {Define::Api::HelpAction::GetUserPolicy, GetTerms},
};

}  // namespace

}  // namespace server
