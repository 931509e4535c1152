#pragma once
#include <string>
#include <vector>

#include "engine/files/DateTime.h"
#include "server/core/tables/Thing.h"

namespace server {

struct Gift {
  int Id = 0;  // unique for its player
  server::Thing Thing;
  std::string Message;
  engine::DateTime SentTime, EndTime;  // no end: it waits for ever

  bool HasExpired(engine::DateTime now) const { return EndTime != engine::DateTime::Min && now >= EndTime; }
  FIELDS(Id, Thing, Message, SentTime, EndTime)
};

struct GiftBox {
  std::vector<Gift> Gifts;  // oldest first; expired ones stay for a week, so that a late tap is told why
  int LastId = 0;
  FIELDS(Gifts, LastId)
};

inline constexpr engine::TimeSpan GiftLife(30, 0, 0, 0);

// To another player: SendGift(call.For(userId), …). A life of 0 has no end. Refuses an amount below 1.
void SendGift(Call& call, const Thing& thing, const std::string& message, engine::TimeSpan life = GiftLife);

}  // namespace server
