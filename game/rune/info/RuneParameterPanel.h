#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/Kinds.h"
#include "game/rune/fwd.h"

// The effects of a rune, a row each, as far as there are rows.
class RuneParameterPanel : public SimplePanel {
public:
  // A layout may leave out the three icons.
  struct RuneEffect {
    engine::Ref<engine::SceneObject> Body;
    bool IsMainEffect = false;
    engine::Ref<engine::TextGraphic> EffectText;
    engine::Ref<::RarityIcon> RarityIcon;
    engine::Ref<ElementIcon> SubElement1, SubElement2;

    // An absent one hides the row.
    void SetEffect(const engine::Rec<CorvaneServer::RuneEffectResponse>& effect);
    void SetSubElement(const std::vector<CorvaneServer::ElementKind>& elements);
    FIELDS(Body, IsMainEffect, EffectText, RarityIcon, SubElement1, SubElement2)
  };

  void SetData(const RuneRecord& rune);
  void SetEmpty();

private:
  RuneEffect _mainEffect;
  std::vector<RuneEffect> _subEffects;
  FIELDS_ON(SimplePanel, _mainEffect, _subEffects)
};
