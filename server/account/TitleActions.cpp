/*
 * Answers what the client asks before a login: where the server is, whether maintenance or a
 * locked account is reported, and the terms. The switches come from the world's scenario and the
 * texts from catalogue pages, and none of the three actions needs a session.
 */
#include "game/core/define/Api.h"
#include "game/net/records/Information.h"
#include "game/net/records/Login.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/World.h"

namespace server {

namespace {

ServerEnvironmentResponse FindServer(Call& call) {
  // The order decides when both are set: the player is told of the release and not of the update.
  if (call.World.Scenario.IsBeforeRelease) throw Refusal(ErrorCodeKind::PrepareRelease);
  if (call.World.Scenario.RequiresUpdate) throw Refusal(ErrorCodeKind::RequireAppUpdate);
  return {.ServerUrl = call.World.Address};
}

// Both pages are sent even when their flag is false; the flags alone tell whether one applies.
LoginGetLoginLimitResponse GetLoginLimit(Call& call) {
  LoginGetLoginLimitResponse limit;
  limit.Maintenance.Edit() = {call.World.Scenario.IsUnderMaintenance, call.Catalogue.Page("account/maintenance")};
  limit.AcocountLocked.Edit() = {call.World.Scenario.HasAccountLocked, call.Catalogue.Page("account/account_locked")};
  return limit;
}

HelpGetUserPolicyResponse GetTerms(Call& call) {
  HelpGetUserPolicyResponse terms{.Version = call.World.Scenario.TermsVersion};
  terms.Item.Edit() = {.ItemId = "terms", .Name = "利用規約", .Description = call.Catalogue.Page("account/terms")};
  return terms;
}

const ActionTable titleActions{
    {Define::Api::ServerEnvironmentAction::Root, FindServer, {.NeedsLogin = false}},
    {Define::Api::MobileLoginAction::GetLoginLimit, GetLoginLimit, {.NeedsLogin = false}},
    {Define::Api::HelpAction::GetUserPolicy, GetTerms, {.NeedsLogin = false}},
};

}  // namespace

}  // namespace server
