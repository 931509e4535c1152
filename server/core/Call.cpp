/*
 * Carries one action through its rule, with a further call for each other player it touches. These
 * share the world, the store and the moment of the first, which owns them.
 */
#include "server/core/Call.h"

#include "engine/math/Random.h"
#include "game/net/ApiCrypto.h"
#include "server/core/Clock.h"
#include "server/core/World.h"

namespace server {

Call::Call(server::World& world, std::string userId, engine::DateTime now)
    : World(world),
      Catalogue(world.Catalogue),
      Store(world.Store),
      Now(now),
      Calendar(now),
      _userId(std::move(userId)),
      _first(*this) {}

Call::Call(Call& first, std::string userId)
    : World(first.World),
      Catalogue(first.Catalogue),
      Store(first.Store),
      Now(first.Now),
      Calendar(first.Calendar),
      _userId(std::move(userId)),
      _first(first) {}

const std::string& Call::UserId() const {
  Require(HasPlayer(), ErrorCodeKind::InvalidSession);
  return _userId;
}

Call& Call::For(const std::string& userId) {
  // Asked from another player's call, this still leads back to the caller's own, whose Common goes
  // out.
  if (userId == _first._userId) return _first;
  std::unique_ptr<Call>& other = _first._others[userId];
  // The constructor is private, which std::make_unique could not reach.
  if (!other) other.reset(new Call(_first, userId));
  return *other;
}

const std::string& Call::BeginSession(const std::string& userId) {
  // The id changes first, because the clock is then turned for the new player, and Common is
  // emptied of what belonged to the earlier one.
  _first._userId = userId;
  _first.Common = {};
  EndSession(userId);
  TurnClock(_first);
  return _first._newSessionId = NewSessionId();
}

std::string NewSessionId() { return ApiCrypto::BytesToHex(engine::Random::SecureBytes(16)); }

}  // namespace server
