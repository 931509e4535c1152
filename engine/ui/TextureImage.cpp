/*
 * Draws a whole texture as a single quad over its rectangle, with the graphic's colour on each
 * corner.
 */
#include "engine/ui/TextureImage.h"

namespace engine {

REGISTER(TextureImage);

void TextureImage::SetTexture(const Ref<engine::Texture>& texture) {
  _texture = texture;
  SetMeshDirty();
}

void TextureImage::BuildMesh(UiMesh& mesh) {
  mesh.Use(_texture);
  mesh.AddQuad(RectTransform()->Rect(), {0, 0, 1, 1}, PackColor(Color()));
}

}  // namespace engine
