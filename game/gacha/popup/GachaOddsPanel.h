#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/gacha/fwd.h"
#include "game/net/records/Kinds.h"

// One table of odds: the rate of each rarity, and of each of its cards.
class GachaOddsPanel : public SimplePanel {
public:
  // The lines of a rarity stay for the next table, which takes them from the top down.
  struct Section {
    CorvaneServer::RarityKind Rarity{};
    engine::Ref<engine::TextGraphic> OddsText;
    engine::Ref<engine::SceneObject> Header;
    engine::Ref<engine::Transform> List;
    std::vector<engine::Ref<GachaOddsText>> Lines;
    size_t UsedLines = 0;
    FIELDS(Rarity, OddsText, Header, List)
  };

  void OnInitialization() override;
  // At the top of the list.
  void OnShow() override;

  // What has no section is left out. A rate that the table lacks keeps its text.
  void SetData(const CorvaneServer::GachaOddsResponse& data);

private:
  Section* FindSection(CorvaneServer::RarityKind rarity);
  void AddLine(Section& section, const CorvaneServer::GachaOddsDetailItemResponse& item);

  engine::Ref<ScrollInitializer> _scrollInitializer;
  engine::Ref<engine::ScrollView> _scrollRect;
  std::vector<Section> _sections;
  engine::Ref<GachaOddsText> _oddsTextPrefab;
  engine::Ref<engine::SceneObject> _cautionTextObject;
  FIELDS_ON(SimplePanel, _scrollInitializer, _scrollRect, _sections, _oddsTextPrefab, _cautionTextObject)
};
