#pragma once
#include <map>
#include <memory>
#include <string>

#include "game/net/records/CommonResponse.h"
#include "server/core/Calendar.h"
#include "server/core/Catalogue.h"
#include "server/core/Dice.h"
#include "server/core/Refusal.h"
#include "server/core/Store.h"
#include "server/core/fwd.h"

namespace server {

// One action while its rule runs, for one player. Only one runs at a time, and all is undone when the rule throws.
class Call {
public:
  // An empty id is nobody: a caller before the login.
  Call(server::World& world, std::string userId, engine::DateTime now);
  Call(const Call&) = delete;

  server::World& World;
  const server::Catalogue& Catalogue;
  server::Store& Store;
  const engine::DateTime Now;  // in whole seconds
  const server::Calendar Calendar;
  std::string Parameter;  // of a path that has one: "3" of "Tutorial/Step/3", "userId=7" of "Debug/Login?userId=7"
  CommonResponse Common;  // goes out beside the answer: mission progress, unlocked contents …

  bool HasPlayer() const { return !_userId.empty(); }
  // This and the next three refuse who is not logged in.
  const std::string& UserId() const;
  // The player's record of that type. Each feature has its own.
  template <class T>
  const T& Mine() const {
    return Store.Get<T>(UserId());
  }
  template <class T>
  T& Edit() const {
    return Store.Edit<T>(UserId());
  }
  server::Dice& Dice() const { return Edit<server::Dice>(); }

  // The same action for another player: Grant(call.For(memberId), reward). Only the caller's Common goes out.
  Call& For(const std::string& userId);

  // Both take effect once the action is stored. The caller is that player from here on, in a new session that replaces
  // the player's older one; returns its id.
  const std::string& BeginSession(const std::string& userId);
  // Who still plays in it reads the last words.
  void EndSession(const std::string& userId, const std::string& lastWords = "") {
    _first._endedSessions.emplace_back(userId, lastWords);
  }

private:
  friend class Dispatcher;
  Call(Call& first, std::string userId);

  std::string _userId;
  Call& _first;
  std::map<std::string, std::unique_ptr<Call>> _others;
  std::string _newSessionId;
  std::vector<std::pair<std::string, std::string>> _endedSessions;  // players and last words
};

std::string NewSessionId();

}  // namespace server
