#pragma once
#include "engine/ui/Graphic.h"

namespace engine {

// A whole texture, often one that a camera draws into.
class TextureImage : public Graphic {
public:
  const Ref<engine::Texture>& Texture() const { return _texture; }
  void SetTexture(const Ref<engine::Texture>& texture);

  void BuildMesh(UiMesh& mesh) override;
  FIELDS_ON(Graphic, AS(Texture, _texture))

private:
  Ref<engine::Texture> _texture;
};

}  // namespace engine
