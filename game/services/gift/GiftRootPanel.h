#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/Items.h"
#include "game/widgets/fwd.h"

// Tabs for the three categories. It always opens on the items.
class GiftRootPanel : public SimplePanel {
public:
  // How many gifts of a category are loaded.
  struct Badge {
    CorvaneServer::GiftCategoryKind Category{};
    engine::Ref<BadgeCountIcon> Icon;
    FIELDS(Category, Icon)
  };

  void OnInitialization() override;
  void OnShow() override;

private:
  engine::Ref<TabGroup> _tabGroup;
  engine::Ref<SimplePanel> _itemPanel;
  engine::Ref<SimplePanel> _cardPanel;
  engine::Ref<SimplePanel> _runePanel;
  std::vector<Badge> _badges;
  FIELDS_ON(SimplePanel, _tabGroup, _itemPanel, _cardPanel, _runePanel, _badges)
};
