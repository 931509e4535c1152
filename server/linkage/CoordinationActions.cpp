// Taking an account over by its user id and a password.
#include "engine/text/Pattern.h"
#include "game/core/define/Api.h"
#include "game/core/define/Profile.h"
#include "game/net/records/Account.h"
#include "game/net/records/Profiles.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/player/Players.h"
#include "server/linkage/PasswordHash.h"

namespace server {

namespace {

// After five wrong ones even the right password is refused, until the run is forgotten.
constexpr int MostWrongPasswords = 5;
const engine::TimeSpan WrongPasswordMemory(0, 15, 0);

struct LinkagePassword {
  PasswordHash Hash;
  bool IsUsed = false;
  FIELDS(Hash, IsUsed)
};

// One record for the whole store, since whoever tries a password need not be logged in.
struct WrongPasswords {
  struct Run {
    int Count = 0;
    engine::DateTime LastTime;
    FIELDS(Count, LastTime)
  };
  std::map<std::string, Run> ByUserId;  // as typed: those of nobody count too, so that they cannot be told apart
  FIELDS(ByUserId)
};

void RegisterPassword(Call& call, const CoordinationRegisterRequest& request) {
  Require(engine::RegexMatch(request.Password, Define::DataLinkage::PasswordFormatPattern),
          ErrorCodeKind::CoordinationInvalidRequest);
  // Replaces the whole record: an older password stops working, and IsUsed is false again.
  call.Edit<LinkagePassword>() = {.Hash = PasswordHash::Of(request.Password)};
}

// The call for that player.
Call& PasswordOwner(Call& call, const std::string& userId, const std::string& password) {
  Require(engine::RegexMatch(userId, Define::DataLinkage::UserIdFormatPattern),
          ErrorCodeKind::CoordinationInvalidRequest);
  auto& runs = call.Store.Edit<WrongPasswords>().ByUserId;
  // A run lasts 15 minutes from its latest wrong password: after failures at 12:00 and 12:10 it
  // goes at 12:25. Tries refused by the penalty do not prolong it. Old runs must go before the
  // reference below is taken, or it could point to an erased one.
  std::erase_if(runs, [&](const auto& run) { return run.second.LastTime + WrongPasswordMemory <= call.Now; });
  WrongPasswords::Run& run = runs[userId];
  Require(run.Count < MostWrongPasswords, ErrorCodeKind::CoordinationInvalidByPenalty);

  const LinkagePassword& issued = call.Store.Get<LinkagePassword>(userId);
  // A user id that nobody has fails here too, with the same code as a wrong password.
  if (!issued.Hash.Matches(password)) {
    run = {run.Count + 1, call.Now};
    call.Store.Commit();  // the refusal must not undo the count
    throw Refusal(ErrorCodeKind::CoordinationInvalidRequest);
  }
  // Asked only after the password matched, so that a wrong guess does not reveal that it was used.
  Require(!issued.IsUsed, ErrorCodeKind::CoordinationAlreadyUsed);
  runs.erase(userId);
  return call.For(userId);
}

CoordinationVerifyResponse VerifyPassword(Call& call, const CoordinationVerifyRequest& request) {
  return {DescribeProfile(PasswordOwner(call, request.Code, request.Password))};
}

void TakeOverByPassword(Call& call, const CoordinationSubmitRequest& request) {
  Call& owner = PasswordOwner(call, request.Code, request.Password);
  // Only the takeover uses the password up; verifying leaves it valid.
  owner.Edit<LinkagePassword>().IsUsed = true;
  BindInstallation(owner, request.Uuid);
}

// A new device has no player yet, so Verify and Submit must work without a login.
const ActionTable coordinationActions{
    {Define::Api::CoordinationAction::Register, RegisterPassword},
    {Define::Api::CoordinationAction::Verify, VerifyPassword, {.NeedsLogin = false}},
    {Define::Api::CoordinationAction::Submit, TakeOverByPassword, {.NeedsLogin = false}},
};

}  // namespace

}  // namespace server
