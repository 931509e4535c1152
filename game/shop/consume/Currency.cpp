#include "game/shop/consume/Currency.h"

#include "game/core/LogUtility.h"
#include "game/widgets/picture/ImageLoader.h"

void Currency::LoadSmallIcon(ImageLoader& loader, const std::string& assetName) {
  if (!assetName.empty()) loader.SetForceAnimation(false).Load(assetName + "--small", assetName);
}

CorvaneServer::CharacterKind Converter::Shop::GetCharacterKind(const std::string& consumeMoukoId) {
  constexpr int characterCount = 12;
  for (int kind = 1; kind <= characterCount; kind++) {
    if (consumeMoukoId == std::to_string(kind)) return CorvaneServer::CharacterKind{kind};
  }
  LogUtility::LogWarning(consumeMoukoId.empty() ? "ConsumeMoukoId is not assigned"
                                                : "ConsumeMoukoIdがCharacrerKindと一致しない");
  return CorvaneServer::CharacterKind{1};
}
