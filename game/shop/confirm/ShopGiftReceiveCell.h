/*
 * One row for an item received: a picture cell and a text, both filled by SetData from the same
 * item.
 */
#pragma once
#include "game/framework/component/CorvaneBehaviour.h"
#include "game/widgets/fwd.h"

class ShopGiftReceiveCell : public CorvaneBehaviour {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;
  void SetData(const ClientMouko& mouko);

private:
  engine::Ref<engine::TextGraphic> _itemText;
  engine::Ref<ClientMoukoCell> _moukoCell;
  FIELDS_ON(CorvaneBehaviour, _itemText, _moukoCell)
};
