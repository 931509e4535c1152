#pragma once
#include "game/script/ui/UIGraphics.h"

namespace Corvane::EpisodeEngine {

// A container has the place, the scale and the angle; its picture has the texture, the colour and the size.
class UiImageContainer : public ScriptEngine::UIElement {
public:
  engine::Ref<ScriptEngine::UIImage> Image;
  FIELDS_ON(UIElement, Image)
};

class UiBackgroundImageContainer : public ScriptEngine::UIElement {
public:
  engine::Ref<ScriptEngine::UIRawImage> Image;
  FIELDS_ON(UIElement, Image)
};

}  // namespace Corvane::EpisodeEngine
