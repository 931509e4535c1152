#include "engine/render/Scenery.h"

#include <epoxy/gl.h>

#include <algorithm>

#include "engine/app/Frame.h"
#include "engine/object/SceneObject.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/Screen.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasPainter.h"

namespace engine::detail {

namespace {

std::vector<DrawSource*> sources;

// Places among the children from the root down.
std::vector<int> PathOf(const Canvas& canvas) {
  std::vector<int> path;
  const Transform* transform = canvas.Transform().Get();
  for (; transform->ParentPointer(); transform = transform->ParentPointer()) path.push_back(transform->SiblingIndex());
  path.push_back(transform->InstanceId());
  std::reverse(path.begin(), path.end());
  return path;
}

bool IsBefore(const DrawEntry& a, const DrawEntry& b) {
  auto rank = [](const DrawEntry& entry) {
    return std::tuple(entry.Layer, entry.Order, -entry.Distance, entry.Canvas == nullptr, entry.Place);
  };
  if (rank(a) != rank(b)) return rank(a) < rank(b);
  return a.Canvas && b.Canvas && a.Canvas != b.Canvas && PathOf(*a.Canvas) < PathOf(*b.Canvas);
}

// Its top row comes first in the picture, so up and down change places.
Mat4 Upended(const Mat4& projection) {
  Mat4 upended = projection;
  for (int column = 0; column < 4; column++) upended.M[column * 4 + 1] *= -1;
  return upended;
}

void Clear(const Camera& camera) {
  unsigned what = camera.Clear() == CameraClear::Nothing ? 0 : GL_DEPTH_BUFFER_BIT;
  if (camera.Clear() >= CameraClear::Color) what |= GL_COLOR_BUFFER_BIT;
  Color color = camera.Background();
  glClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
  if (what) glClear(what);
}

void DrawAll(const View& view, const DrawList& list) {
  for (const DrawEntry& entry : list) entry.Draw(view);
}

const FrameStep draw(Moment::Draw, [] {
  CanvasPainter::NoteChanges();
  if (Graphics::DrawsEachFrame()) DrawFrame();
});

}  // namespace

void DrawSource::EnterScenery() { sources.push_back(this); }
void DrawSource::LeaveScenery() { std::erase(sources, this); }

DrawList CollectDrawList(const View& view) {
  DrawList list;
  for (DrawSource* source : sources) source->Collect(view, list);
  std::stable_sort(list.begin(), list.end(), IsBefore);
  return list;
}

View ViewOf(const Camera& camera) {
  const Transform& viewpoint = *camera.Transform();
  return {&camera, Upended(camera.Projection()), viewpoint.Position(), viewpoint.Forward(), camera.CullingMask()};
}

View OverlayView() {
  constexpr float depth = 100000;  // turned parts of a canvas reach out of its plane
  float width = static_cast<float>(Screen::Width()), height = static_cast<float>(Screen::Height());
  View view;
  view.Projection = Upended(Mat4::Orthographic(0, width, 0, height, -depth, depth));
  return view;
}

void DrawCamera(Camera& camera) {
  if (!Graphics::IsOn()) return;
  for (Canvas* canvas : std::vector(Canvas::Live())) {
    if (canvas->Camera() == &camera) canvas->Place();
  }
  View view = ViewOf(camera);
  DrawList list = CollectDrawList(view);
  bool needsDepth = std::any_of(list.begin(), list.end(), [](const DrawEntry& entry) { return entry.NeedsDepth; });
  RenderTexture& target = camera.Target() ? *camera.Target() : Graphics::ScreenPicture();
  target.Bind(needsDepth);
  Rect part = camera.PixelRect();
  auto whole = [](float value) { return static_cast<int>(std::lround(value)); };
  int left = whole(part.X), top = target.Height() - whole(part.Top());
  int width = whole(part.Right()) - left, height = whole(part.Top()) - whole(part.Y);
  glViewport(left, top, width, height);
  glScissor(left, top, width, height);
  glEnable(GL_SCISSOR_TEST);
  Clear(camera);
  glDisable(GL_SCISSOR_TEST);
  DrawAll(view, list);
}

void DrawFrame() {
  if (!Graphics::IsOn()) return;
  RenderTexture& picture = Graphics::ScreenPicture();
  picture.Bind(false);
  glDisable(GL_SCISSOR_TEST);
  glClearColor(0, 0, 0, 1);
  glClear(GL_COLOR_BUFFER_BIT);
  for (Camera* camera : CamerasInOrder()) DrawCamera(*camera);
  for (Canvas* canvas : std::vector(Canvas::Live())) canvas->Place();
  picture.Bind(false);
  glViewport(0, 0, picture.Width(), picture.Height());
  View view = OverlayView();
  DrawAll(view, CollectDrawList(view));
}

}  // namespace engine::detail
