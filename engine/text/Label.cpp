/*
 * Paints a label as its base class does, then lets a live outline component on the same object set
 * the outline's colour and width.
 */
#include "engine/text/Label.h"

#include "engine/text/Outline.h"
#include "engine/text/TextMesh.h"

namespace engine {

REGISTER(Label);

void Label::Paint(detail::TextPaint& paint) const {
  TextGraphic::Paint(paint);
  Ref<Outline> outline = SceneObject()->Get<Outline>();
  if (!outline || !outline->IsLive()) return;
  paint.OutlineColor = outline->Color();
  paint.OutlineWidth = std::max(std::abs(outline->Distance().x), std::abs(outline->Distance().y));
}

}  // namespace engine
