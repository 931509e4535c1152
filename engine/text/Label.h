/*
 * A text that looks for an outline component beside it while painting.
 */
#pragma once
#include "engine/text/TextGraphic.h"

namespace engine {

class Label : public TextGraphic {
public:
  FIELDS_ON(TextGraphic)

protected:
  void Paint(detail::TextPaint& paint) const override;
};

}  // namespace engine
