/*
 * Puts a gift into the player's box, and tidies the box at each sending.
 */
#include "server/core/player/GiftBox.h"

#include "server/core/Call.h"

namespace server {

void SendGift(Call& call, const Thing& thing, const std::string& message, engine::TimeSpan life) {
  constexpr engine::TimeSpan keptExpired(7, 0, 0, 0);
  RequireKnown(call.Catalogue, thing);
  Require(thing.Amount >= 1 && thing.Kind != ThingKind::Money, "that cannot be given");
  GiftBox& box = call.Edit<GiftBox>();
  // LastId is stored apart from the gifts, so the id of a removed gift does not return.
  Gift gift{++box.LastId, thing, message, call.Now,
            life == engine::TimeSpan() ? engine::DateTime::Min : call.Now + life};
  // Asks what had expired seven days ago: an end on the 1st is removed by a sending from the 8th
  // on.
  std::erase_if(box.Gifts, [&](const Gift& old) { return old.HasExpired(call.Now - keptExpired); });
  box.Gifts.push_back(std::move(gift));
}

}  // namespace server
