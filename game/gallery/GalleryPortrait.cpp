/*
 * Renders a camera into a texture and shows that in the image on the same object.
 */
#include "game/gallery/GalleryPortrait.h"

#include "engine/render/Camera.h"
#include "engine/render/RenderTexture.h"
#include "engine/render/Screen.h"
#include "engine/ui/TextureImage.h"

REGISTER(GalleryPortrait);

void GalleryPortrait::OnStart() {
  constexpr float layoutHeight = 640;
  // From layout units to pixels: on a screen 1280 high the factor is 2, so 300 by 400 becomes 600
  // by 800.
  engine::Vec2 size = RectTransform()->Rect().Size() * (static_cast<float>(engine::Screen::Height()) / layoutHeight);
  auto picture = engine::RenderTexture::New(static_cast<int>(size.x), static_cast<int>(size.y), 24, 4);
  _camera->SetTarget(picture);
  SceneObject()->Get<engine::TextureImage>()->SetTexture(picture);
}
