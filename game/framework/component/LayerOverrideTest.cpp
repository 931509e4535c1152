/*
 * Checks which calls write to the renderers, and that one added after the list was collected waits
 * for Refresh.
 */
#include "game/framework/component/LayerOverride.h"

#include "engine/render/WorldSprite.h"
#include "game/framework/FrameworkTest.h"

namespace {

class LayerOverrideTest : public FrameworkTest {};

TEST_F(LayerOverrideTest, GivesEveryRendererBelowItsOrder) {
  auto add = [](const engine::Ref<engine::Transform>& parent) -> engine::Renderer& {
    return engine::SceneObject::New("drawn", parent)->Add<engine::WorldSprite>();
  };
  LayerOverride& layer = engine::SceneObject::New("layer")->Add<LayerOverride>();
  engine::Renderer& first = add(layer.Transform());
  Steps(1);
  layer.SetSortingOrder(7);
  EXPECT_EQ(first.Order(), 7);
  first.SetOrder(1);
  layer.SetSortingOrder(7);  // nothing new
  EXPECT_EQ(first.Order(), 1);
  engine::Renderer& hidden = add(layer.Transform());
  hidden.SceneObject()->SetActive(false);
  layer.SetSortingLayerId(0);
  // The layer was 0 already, but this setter applies regardless and writes the order along with
  // it, so 7 replaces the 1 set by hand.
  EXPECT_EQ(first.Order(), 7);
  EXPECT_EQ(hidden.Order(), 0);
  layer.Refresh();
  EXPECT_EQ(hidden.Order(), 7);
}

}  // namespace
