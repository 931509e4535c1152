/*
 * Declares the tooltip body for plain text. Its data type adds a string to ToolTipDataBase, and
 * SetData returns the derived type so that calls can be chained.
 */
#pragma once
#include "game/framework/tooltip/ToolTipBase.h"
#include "game/framework/tooltip/ToolTipComponentBase.h"
#include "game/widgets/fwd.h"

class TextToolTipComponent : public ToolTipComponentBase {
public:
  static constexpr float TextPadding = 10;
  struct TextToolTipData : ToolTipDataBase {
    std::string TextString;
  };

  TextToolTipComponent& SetData(const ToolTipDataBase* toolTipData) override;

private:
  engine::Ref<engine::TextGraphic> _flavorText;
  FIELDS_ON(ToolTipComponentBase, _flavorText)
};
