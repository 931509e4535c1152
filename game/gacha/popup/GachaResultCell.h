#pragma once
#include "game/card/fwd.h"
#include "game/gacha/fwd.h"
#include "game/widgets/item/ClientMoukoCell.h"

// A drawn card, with what an item's cell does not show of it.
class GachaResultCell : public ClientMoukoCell {
public:
  void OnInitialization() override;
  void SetCard(const CardRecord& card);

private:
  engine::Ref<engine::TextGraphic> _nameText;
  engine::Ref<ElementIcon> _elementIcon;
  engine::Ref<RoleIcon> _roleIcon;
  engine::Ref<RarityIcon> _aura;
  FIELDS_ON(ClientMoukoCell, _nameText, _elementIcon, _roleIcon, _aura)
};
