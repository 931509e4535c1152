#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/Kinds.h"
#include "game/shop/fwd.h"
#include "game/widgets/fwd.h"

// The twelve characters with their medals, one of them chosen. Its template is Prefab/shop/medal_list_panel.
class CharacterMedalListPanel : public SimplePanel {
public:
  engine::Rx<CorvaneServer::CharacterKind> SelectingCharacterKind;

  // With the amount that the player holds; absent when the header has none of hers.
  static engine::Rec<CorvaneServer::CommonItemResponse> GetMedal(CorvaneServer::CharacterKind kind);

  void OnInitialization() override;
  // Chooses the first.
  void OnShow() override;
  // Shows the medal of the chosen one.
  void Refresh() override;

private:
  std::vector<engine::Ref<CharacterMedalPanel>> _panels;  // in the order of the kinds
  engine::Ref<ToggleButtonGroup> _toggleButtonGroup;
  engine::Ref<CommonToolTip> _commonToolTip;
  engine::Ref<ImageLoader> _icon;
  engine::Ref<engine::TextGraphic> _text;
  FIELDS_ON(SimplePanel, _panels, _toggleButtonGroup, _commonToolTip, _icon, _text)
};
