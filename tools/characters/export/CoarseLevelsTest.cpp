/*
 * Draws a row of figures with their coarse levels, then once more with those levels cleared, and
 * compares triangle counts and pictures. Camera, places and poses are left alone between the two
 * draws, so only the meshes can make a difference. The first picture and count must be taken
 * before the levels go, since nothing brings them back.
 */
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/PictureTest.h"
#include "engine/render/Scenery.h"
#include "engine/render/SkinnedRenderer.h"

namespace engine {

namespace {

using CoarseLevelsTest = PictureTest;

int DrawnTriangles(const Camera& camera) {
  int corners = 0;
  for (const detail::DrawEntry& entry : detail::CollectDrawList(detail::ViewOf(camera))) corners += entry.Corners;
  return corners / 3;
}

template <class T>
void TakeLevelsAway(const Ref<SceneObject>& figure) {
  for (auto& renderer : figure->GetBelow<T>(true)) {
    if (!renderer->Mesh()) continue;
    // A copy, so that whatever else holds the old mesh keeps its levels.
    MeshData data = *renderer->Mesh()->Data();
    data.Coarse.clear();
    renderer->SetMesh(Mesh::New(data));
  }
}

// As high as in a battle, 200 pixels.
TEST_F(CoarseLevelsTest, SmallFiguresLookTheSameWithFewerTriangles) {
  Screen::SetMultiSample(4);
  auto& camera = SceneObject::New("camera")->Add<Camera>();
  camera.Transform()->SetPosition({0, 2.8f, 12});
  camera.Transform()->LookAt({0, 0.8f, 0});
  camera.SetFieldOfView(23.5f);
  camera.SetBackground({0.3f, 0.4f, 0.5f});
  Ref<SceneObject> row = SceneObject::New("row");
  float x = -3.5f;
  while (x < 4) {
    Ref<Transform> figure = Clone(Resources::Load<SceneObject>("mannequin/figure"))->Transform();
    figure->SetParent(row->Transform());
    figure->SetPosition({x++, 0, 0});
    // x has already moved on here: the figure at -3.5 is turned by -2.5 * -12 = 30.
    figure->SetEuler({0, x * -12, 0});
  }
  Steps(2);
  Draw();
  Save("figures_coarse");
  auto coarse = _picture.Data;
  int fewer = DrawnTriangles(camera);

  TakeLevelsAway<SkinnedRenderer>(row);
  TakeLevelsAway<MeshRenderer>(row);
  Draw();
  Save("figures_fine");
  // If the fine row takes 1000 triangles, the coarse one must stay below 850.
  EXPECT_LT(fewer, DrawnTriangles(camera) * 17 / 20);
  int unlike = 0;
  for (size_t i = 1; i < coarse.size(); i += 4) unlike += std::abs(coarse[i] - _picture.Data[i]) > 64;
  EXPECT_LT(unlike, 1200) << "of some 100,000 pixels";
}

}  // namespace
}  // namespace engine
