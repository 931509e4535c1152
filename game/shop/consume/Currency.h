#pragma once
#include <string>

#include "game/net/records/Kinds.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

// The things that prices are most often named in.
namespace Currency {

// For who has too few of them.
void OfferJewels(engine::Callback openShop);
// By what the player holds just now.
bool CanPay(const CorvaneServer::ShopConsumeMoukoListItemResponse& price);
// That of jewels, bells and arena points is known here; any other price brings its own.
std::string IconOf(const std::string& consumeKind, const std::string& consumeId, const std::string& ownIcon);
// A thing's picture from its small twin.
void LoadSmallIcon(ImageLoader& loader, const std::string& assetName);

}  // namespace Currency

namespace Converter::Shop {

// Whose medal a price of that id takes. The first character, with a warning, for any other id.
CorvaneServer::CharacterKind GetCharacterKind(const std::string& consumeMoukoId);

}  // namespace Converter::Shop
