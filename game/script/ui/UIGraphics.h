/*
 * Gives elements typed access to the graphic component beside them. A base template finds that
 * component and passes material and color through to it, a second layer adds text, and the
 * concrete classes choose the component type. The elements keep no copy of these values, so a read
 * asks the component itself.
 */
#pragma once
#include "engine/render/Material.h"
#include "engine/text/NovelText.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextureImage.h"
#include "game/script/ui/CustomText.h"
#include "game/script/ui/UIElement.h"

// The elements that stand for a graphic on their own object.
namespace ScriptEngine {

template <class G>
class UIGraphic : public UIElement {
public:
  // Looked up on each call, so nothing goes stale here. The getters and setters below rely on the
  // component being there.
  G& Target() const { return Beside<G>(); }
  engine::Ref<engine::Material> GetMaterial() const { return Target().Material(); }
  void SetMaterial(const engine::Ref<engine::Material>& material) { Target().SetMaterial(material); }
  engine::Color GetColor() const { return Target().Color(); }
  void SetColor(engine::Color color) { Target().SetColor(color); }
};

class UIImage : public UIGraphic<engine::Image> {
public:
  engine::Ref<engine::Texture> GetTexture() const;
  // As a sprite of the whole.
  void SetTexture(const engine::Ref<engine::Texture>& texture);
  FIELDS_ON(UIElement)
};

class UIRawImage : public UIGraphic<engine::TextureImage> {
public:
  engine::Ref<engine::Texture> GetTexture() const { return Target().Texture(); }
  void SetTexture(const engine::Ref<engine::Texture>& texture) { Target().SetTexture(texture); }
  FIELDS_ON(UIElement)
};

template <class G>
class UITextGraphic : public UIGraphic<G> {
public:
  const std::string& GetText() const { return this->Target().Text(); }
  void SetText(std::string_view text) {
    // Asks for a reference that may be null instead of using Target(), so text for an object
    // without this graphic is dropped.
    if (engine::Ref<G> target = this->SceneObject()->template Get<G>()) target->SetText(text);
  }
};

class UIText : public UITextGraphic<CustomText> {
  FIELDS_ON(UIElement)
};

class UiNovelText : public UITextGraphic<engine::NovelText> {
  FIELDS_ON(UIElement)
};

}  // namespace ScriptEngine
