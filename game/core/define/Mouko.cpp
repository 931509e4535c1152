/*
 * Sorts kinds into families by how they begin and flattens server records into ClientMouko values.
 * The gacha overload starts from the plain one and adds two flags, so a field mapped in the plain
 * one reaches both.
 */
#include "game/core/define/Mouko.h"

#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/net/records/Gacha.h"
#include "game/net/records/Runes.h"
#include "game/widgets/item/ClientMouko.h"

namespace Define {

namespace Mouko {

bool IsCardMouko(std::string_view kind) { return kind.starts_with(CardPrefix); }
bool IsItemMouko(std::string_view kind) { return kind.starts_with(ItemPrefix); }
bool IsRuneMouko(std::string_view kind) { return kind.starts_with(RunePrefix); }
bool IsVexaptMouko(std::string_view kind) { return kind.starts_with(VexaptPrefix); }
bool IsCountableMouko(std::string_view kind) {
  // The match is at the start of the kind: "item_101" counts, while "booster_item" does not,
  // though it contains "item".
  return IsCardMouko(kind) || IsItemMouko(kind) || IsRuneMouko(kind) || IsVexaptMouko(kind);
}

}  // namespace Mouko

ClientMouko ToMouko(const engine::Rec<CorvaneServer::CommonItemResponse>& item) {
  ClientMouko mouko;
  mouko.MoukoKind = item->MoukoKind;
  mouko.MoukoId = item->MoukoId;
  mouko.Amount = item->Amount;
  mouko.Name = item->Name;
  mouko.FlavorText = item->Description;
  mouko.AssetName = item->IconAssetName;
  mouko.RuneDetail = item->RuneDetail;
  // A card's detail wins over a rune's for the rarity, and with neither it is N. The levels and
  // the arousal count are assigned for cards alone.
  if (item->CardDetail.Has()) {
    mouko.Rarity = item->CardDetail->Rarity;
    mouko.Level = item->CardDetail->Lv->Lv;
    mouko.MaxLevel = item->CardDetail->Lv->MaxLv;
    mouko.ArousalCount = item->CardDetail->ArousalCount;
  } else {
    mouko.Rarity = item->RuneDetail.Has() ? item->RuneDetail->Rarity : CorvaneServer::RarityKind::N;
  }
  return mouko;
}

ClientMouko ToMouko(const engine::Rec<CorvaneServer::GachaResultItemResponse>& gachaItem) {
  ClientMouko mouko = ToMouko(gachaItem->Item);
  mouko.IsGifted = gachaItem->IsGifted;
  mouko.IsNew = gachaItem->IsNew;
  return mouko;
}

}  // namespace Define
