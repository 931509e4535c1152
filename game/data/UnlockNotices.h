#pragma once
#include <deque>

#include "engine/stream/Stream.h"
#include "engine/stream/Subject.h"
#include "game/net/records/fwd.h"

// What has opened for the player, told one by one where nothing sweeps the popup away: not in a battle, nor while a
// scene or window changes. Each stays until the player has confirmed it, or the session ends.
class UnlockNotices {
public:
  using Notice = engine::Rec<CorvaneServer::CommonUnlockedContentsResponse>;

  explicit UnlockNotices(engine::Component& owner) : _owner(owner) {}
  void Add(const std::vector<Notice>& notices);
  int Count() const { return static_cast<int>(_queue.size()); }
  // With every answer of the server, and after each notice while there are more.
  engine::Stream<> Signal() const { return _signal; }

private:
  // Those without a message wait for one that has one.
  void Await();
  void ShowFirst();

  engine::Component& _owner;
  std::deque<Notice> _queue;
  engine::Subject<> _signal;
  engine::SubscriptionSlot _wait;  // for the moments to show them
};
