// Taking an account over by the platform's game account.
#include "engine/files/Sha256.h"
#include "game/core/define/Api.h"
#include "game/net/records/Account.h"
#include "game/net/records/Common.h"
#include "game/net/records/Profiles.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Players.h"
#include "server/linkage/Linkage.h"

namespace server {

namespace {

constexpr int JewelsForFirstLink = 100;

// By the hash of its id, which is all that it takes to get the player.
struct PlatformAccount {
  std::string UserId;
  FIELDS(UserId)
};

// The player's side of a link; PlatformAccount is the other side. Both must change together.
struct PlatformLink {
  std::string AccountHash;  // empty: not linked
  bool WasRewarded = false;
  FIELDS(AccountHash, WasRewarded)
};

void UnlinkPlatform(Call& call) {
  // Clears the player's side and uses the old hash to erase the account's side. WasRewarded stays,
  // so linking again pays nothing.
  call.Store.Erase<PlatformAccount>(std::exchange(call.Edit<PlatformLink>().AccountHash, ""));
}

SocialConnectRegisterResponse LinkPlatform(Call& call, const SocialConnectRegisterRequest& request) {
  Require(!request.SocialId.empty(), "an account has an id");
  // The former user id is copied, because unlinking erases the record that it is read from.
  std::string hash = engine::Sha256(request.SocialId), formerUserId = call.Store.Get<PlatformAccount>(hash).UserId;
  // First the account leaves its former player, then this player leaves any other account. Both
  // must come before the new link is written: when a player links the same account again, they
  // erase that very record.
  if (!formerUserId.empty()) UnlinkPlatform(call.For(formerUserId));
  UnlinkPlatform(call);
  call.Store.Edit<PlatformAccount>(hash).UserId = call.UserId();
  PlatformLink& link = call.Edit<PlatformLink>();
  link.AccountHash = hash;
  // The exchange sets the mark and gives its old value: the first link grants 100 jewels, later
  // ones 0.
  return {Grant(call, Things::Jewels(std::exchange(link.WasRewarded, true) ? 0 : JewelsForFirstLink))};
}

Call& LinkedPlayer(Call& call, const std::string& socialId) {
  const std::string& userId = call.Store.Get<PlatformAccount>(engine::Sha256(socialId)).UserId;
  // An id that was never linked and one that was unlinked are refused alike.
  Require(!userId.empty(), ErrorCodeKind::SocialConnectConfirmNotLink);
  return call.For(userId);
}

SocialConnectConfirmResponse ConfirmPlatform(Call& call, const SocialConnectConfirmRequest& request) {
  return {DescribeProfile(LinkedPlayer(call, request.SocialId))};
}

void TakeOverByPlatform(Call& call, const SocialConnectSubmitRequest& request) {
  Call& linked = LinkedPlayer(call, request.SocialId);
  // Asked before binding: a device that already plays this player is told so.
  Require(linked.UserId() != PlayerOfInstallation(call, request.Uuid), ErrorCodeKind::SocialConnectSameUser);
  BindInstallation(linked, request.Uuid);
}

// Confirm and Submit come from a device that has yet to get its player, so they need no login.
const ActionTable socialConnectActions{
    {Define::Api::SocialConnectAction::Register, LinkPlatform},
    {Define::Api::SocialConnectAction::UnRegister, UnlinkPlatform},
    {Define::Api::SocialConnectAction::Confirm, ConfirmPlatform, {.NeedsLogin = false}},
    {Define::Api::SocialConnectAction::Submit, TakeOverByPlatform, {.NeedsLogin = false}},
};

}  // namespace

bool HasSocialConnect(Call& call) { return !call.Mine<PlatformLink>().AccountHash.empty(); }

}  // namespace server
