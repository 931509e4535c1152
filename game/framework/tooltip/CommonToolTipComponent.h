/*
 * The body of a tooltip with a header and a text, together with the data type that carries both to
 * it.
 */
#pragma once
#include "game/framework/tooltip/ToolTipBase.h"
#include "game/framework/tooltip/ToolTipComponentBase.h"
#include "game/widgets/fwd.h"

class CommonToolTipComponent : public ToolTipComponentBase {
public:
  // Counted twice, above and below the texts, so it adds 20 to the height.
  static constexpr float TextPadding = 10;
  struct CommonToolTipData : ToolTipDataBase {
    std::string HeaderString;
    std::string FlavorString;
  };

  // Returns this component, so calls can be chained.
  CommonToolTipComponent& SetData(const ToolTipDataBase* toolTipData) override;

private:
  engine::Ref<engine::TextGraphic> _headerText;
  engine::Ref<engine::TextGraphic> _flavorText;
  engine::Ref<engine::RectTransform> _headerRect;  // without one the height stays
  FIELDS_ON(ToolTipComponentBase, _headerText, _flavorText, _headerRect)
};
