#pragma once
#include <string>

#include "engine/reflect/Fields.h"
#include "game/net/records/Cards.h"
#include "server/core/fwd.h"

namespace server {

struct CharacterRow {
  CharacterKind Id{};
  std::string UnifiedName;  // of her puppet, motions and voices: "iroha"
  std::string Name;
  ElementKind Element{};  // of all her cards, as the role is
  CardRoleKind Role{};
  int BirthMonth = 0, BirthDay = 0;

  // "c_mag01" for "c_mag".
  std::string CostumeId(const std::string& prefix) const;
  std::string PlainCostumeId() const { return CostumeId("c_unw"); }  // before the transformation
  std::string FaceAssetName() const;
  FIELDS(Id, UnifiedName, Name, Element, Role, BirthMonth, BirthDay)
};

// As it stands in the names of assets: "fire".
std::string ElementText(ElementKind element);

}  // namespace server
