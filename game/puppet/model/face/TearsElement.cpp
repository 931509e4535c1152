/*
 * Animates tears by moving the main texture's offset by half a sheet at a time, one picture every
 * 0.05 seconds and a full round in 0.2. Show and Hide touch the renderer alone, while SetActive
 * switches the object too, and with it the flipbook.
 */
#include "game/puppet/model/face/TearsElement.h"

#include "engine/render/MeshRenderer.h"

namespace Corvane::Core3d {

REGISTER(TearsElement);

namespace {

constexpr engine::Vec2 TearFrames[] = {{0, 0}, {0.5f, 0}, {0, 0.5f}, {0.5f, 0.5f}};
constexpr float TearFrameTime = 0.05f;

}  // namespace

void TearsElement::Build() {
  BuildAll(MaterialPalette);
  Meshes.Renderer->SetSharedMaterials(SlotMaterials(MaterialPalette));
}

void TearsElement::Show() { Meshes.Renderer->SetEnabled(true); }

void TearsElement::Hide() { Meshes.Renderer->SetEnabled(false); }

void TearsElement::SetActive(bool value) {
  SceneObject()->SetActive(value);
  value ? Show() : Hide();
}

engine::Routine TearsElement::Flipbook() {
  for (size_t frame = 0;; frame = (frame + 1) % std::size(TearFrames)) {
    // Collected anew at each step, since the palette may be built or cleared while the loop runs.
    for (auto& material : BuiltMaterials(SourcesOf(MaterialPalette))) {
      material->SetTextureOffset(MaterialSource::Property::MainTexture, TearFrames[frame]);
    }
    co_await engine::Seconds(TearFrameTime);
  }
}

}  // namespace Corvane::Core3d
