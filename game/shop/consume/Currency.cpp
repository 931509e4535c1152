/*
 * Small helpers around the currency of a price: whether the player can pay it, which icon it has,
 * an offer to buy jewels, and the character a medal id belongs to. They keep no state; the amount
 * held is read from the user data on each call.
 */
#include "game/shop/consume/Currency.h"

#include "game/core/LogUtility.h"
#include "game/core/define/Mouko.h"
#include "game/core/define/Name.h"
#include "game/core/define/Payment.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/net/records/Shops.h"
#include "game/widgets/picture/ImageLoader.h"

void Currency::OfferJewels(engine::Callback openShop) {
  Common::PopUp()
      .Select("ジュエルが足りません。\n購入しますか？", std::move(openShop))
      .SetHeader("ジュエル不足")
      .Show();
}

bool Currency::CanPay(const CorvaneServer::ShopConsumeMoukoListItemResponse& price) {
  // Holding exactly the price is enough: 400 held pays 400.
  return Common::Data().User().GetCurrentUserAmount(price.ConsumeMoukoKind, price.ConsumeMoukoId) >=
         price.ConsumeMoukoAmount;
}

// ownIcon is returned unchanged for any kind not named here, even if it is empty.
std::string Currency::IconOf(const std::string& consumeKind, const std::string& consumeId, const std::string& ownIcon) {
  if (consumeKind == Define::Mouko::Kind::Jewel) return Define::Payment::GetUserJewelIcon(consumeId);
  if (consumeKind == Define::Mouko::Kind::ArenaPoint) return Define::Name::IconAssetName::SabbathP;
  return consumeKind == Define::Mouko::Kind::Bell ? Define::Name::IconAssetName::Bell : ownIcon;
}

void Currency::LoadSmallIcon(ImageLoader& loader, const std::string& assetName) {
  // An empty name loads nothing, so the loader is left as it was.
  if (!assetName.empty())
    loader.SetForceAnimation(false).Load(assetName + Define::Name::IconAssetName::SmallIconExtension, assetName);
}

CorvaneServer::CharacterKind Converter::Shop::GetCharacterKind(const std::string& consumeMoukoId) {
  constexpr int characterCount = 12;
  for (int kind = 1; kind <= characterCount; kind++) {
    // Compares text instead of parsing, so "2" matches but "02" does not.
    if (consumeMoukoId == std::to_string(kind)) return CorvaneServer::CharacterKind{kind};
  }
  // The fallback is the same for both cases; only the warning tells an empty id from an unknown
  // one.
  LogUtility::LogWarning(consumeMoukoId.empty() ? "ConsumeMoukoId is not assigned"
                                                : "ConsumeMoukoIdがCharacrerKindと一致しない");
  return CorvaneServer::CharacterKind{1};
}
