/*
 * Draws the frame: each camera, then the overlay canvases, becomes a Shot that collects the
 * entries of the entered sources and sorts them. DrawFrame lets all shots add to one Look and
 * draws only if that differs from the last one. A shot draws in up to two parts, the entries that
 * effects treat and those that stay out of them, and each part first with depth as far as needed,
 * then without. The shots are kept so that RepeatFrame can draw them again.
 */
#include "engine/render/Scenery.h"

#include <epoxy/gl.h>

#include <algorithm>

#include "engine/app/Frame.h"
#include "engine/object/SceneObject.h"
#include "engine/render/Camera.h"
#include "engine/render/DrawOrder.h"
#include "engine/render/Graphics.h"
#include "engine/render/Light.h"
#include "engine/render/PictureFile.h"
#include "engine/render/PostEffect.h"
#include "engine/render/Screen.h"
#include "engine/render/ShaderProgram.h"
#include "engine/render/SkinnedRenderer.h"
#include "engine/render/SmoothEdges.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasPainter.h"
#include "engine/ui/LayoutGroups.h"

namespace engine::detail {

namespace {

// Plain pointers, not owned: a source has to leave before it is destroyed. CollectDrawList walks
// the list, so no source may enter or leave during Collect.
std::vector<DrawSource*> sources;
Look lastLook;  // of the screen's picture

// Its top row comes first in the picture, so up and down change places.
Mat4 Upended(const Mat4& projection) {
  Mat4 upended = projection;
  // Index 1 of each column is the row that yields y, so this turns y into -y and leaves x, z and w
  // alone.
  for (int column = 0; column < 4; column++) upended.M[column * 4 + 1] *= -1;
  return upended;
}

bool IsOutOfEffects(const DrawEntry& entry) {
  static const int layer = LayerNumber("NoPostEffect");
  // A source that is no component has no layer to look at and so stays within the effects.
  auto* component = dynamic_cast<Component*>(entry.Source);
  return component && component->ObjectPointer()->Layer() == layer;
}

void Clear(const Camera& camera) {
  // Relies on the order of CameraClear: from Color on, colours are cleared besides depth and
  // marks.
  unsigned what = camera.Clear() == CameraClear::Nothing ? 0 : GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT;
  if (camera.Clear() >= CameraClear::Color) what |= GL_COLOR_BUFFER_BIT;
  Color color = camera.Background();
  // Multiplied by alpha: red 1 with alpha 0.5 clears to 0.5, 0, 0, 0.5.
  glClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
  // glClear leaves depth alone while the mask is off, as an earlier draw may have set it.
  glDepthMask(GL_TRUE);
  if (what) glClear(what);
}

// A view with the light of the entry at hand.
struct LitView : View {
  int Layer = -1;

  // Whether that is another light than before.
  bool TurnTo(const DrawEntry& entry) {
    // Neighbours on the same layer share the light, so it is worked out once for each run of them.
    if (std::exchange(Layer, entry.ObjectLayer) == entry.ObjectLayer) return false;
    AddLight(*this, Layer);
    return true;
  }
};

// What one camera draws in a frame.
class Shot {
public:
  // The members are set in the order of their declaration, and each needs the one before: the list
  // is collected from _view, and _treated takes its size. Keep that order below.
  explicit Shot(View view) : _view(std::move(view)), _list(CollectDrawList(_view)), _treated(_list.size()) {
    if (_view.Camera) _effects = EffectsOf(*_view.Camera);
    if (_effects.empty()) return;
    // Stable, so both parts keep the drawing order: of five entries with the second and fourth out
    // of effects, 1, 3, 5, 2, 4 remains and _treated is 3.
    auto end = std::stable_partition(_list.begin(), _list.end(), std::not_fn(IsOutOfEffects));
    _treated = end - _list.begin();
  }

  // Goes through the entries as Draw does, with the same light for each. Whatever Draw comes to
  // depend on belongs in here as well.
  void Prepare(Look& look) const {
    look.Add(_view.Projection);
    LitView lit{_view};
    for (const DrawEntry& entry : _list) {
      if (lit.TurnTo(entry)) {
        look.Add(lit.ToLight);
        look.Add(lit.LightColor);
      }
      entry.Source->Prepare(entry, look);
      if (entry.IsAmongSolids) look.Add(true);
    }
    look.Add(_treated);
    for (const PostEffect* effect : _effects) effect->Prepare(look);
    if (!_view.Camera) return;
    const Camera& camera = *_view.Camera;
    look.Add(camera.Clear());
    look.Add(camera.Background());
    look.Add(camera.PixelRect());
    if (!camera.Target()) return;
    look.Add(camera.Target());
    if (camera.Clear() < CameraClear::Color) look.NeverRests();  // adds to what it drew before
  }

  void Draw() const {
    const Camera* camera = _view.Camera;
    RenderTexture& target = camera && camera->Target() ? *camera->Target() : Graphics::ScreenPicture();
    size_t deep = EndOfDepth(0, _treated);
    target.Begin(deep > 0, ClearsAll());
    if (camera) {
      Open(*camera, target);
      // The camera has cleared the buffer without depth, so the depth in the other one is still
      // old. The next Begin with depth has to clear it.
      if (deep == 0 && camera->Clear() != CameraClear::Nothing) target.ForgetDepth();
    } else {
      glViewport(0, 0, target.Width(), target.Height());
    }
    DrawEntries(target, 0, deep, _treated);
    // DrawEntries has ended the target by now, so the effects find the finished colours in its
    // texture.
    for (PostEffect* effect : _effects) effect->Apply(target);
    if (_treated == _list.size()) return;
    deep = EndOfDepth(_treated, _list.size());
    // Begins without clearsAll, since the treated picture must stay beneath these entries.
    target.Begin(deep > _treated);
    DrawEntries(target, _treated, deep, _list.size());
  }

  bool IsOnScreen() const { return !_view.Camera || !_view.Camera->Target(); }
  // Nothing is left of what its target showed before.
  bool ClearsAll() const {
    return _view.Camera && _view.Camera->Clear() >= CameraClear::Color && _view.Camera->Viewport() == Rect(0, 0, 1, 1);
  }

private:
  // After the last of these entries that needs depth.
  size_t EndOfDepth(size_t first, size_t end) const {
    while (end > first && !_list[end - 1].NeedsDepth) end--;
    // Needs of yes, no, yes, no, no give 3 from a first of 0. When none needs depth this is
    // `first`, and the deep part is empty.
    return end;
  }
  // Those from `deep` on, the canvases above a scene, take the fast way without depth and samples.
  void DrawEntries(RenderTexture& target, size_t first, size_t deep, size_t end) const {
    // A software driver begins to paint, on its other threads, only when it is told to. In pieces of this size it
    // paints one while it sets up the triangles of the next.
    constexpr int cornersOfPiece = 3 * 22000;
    LitView view{_view};
    int corners = 0;
    for (size_t i = first; i < end; i++) {
      // With deep equal to first the target was begun without depth already, and there is nothing
      // to switch.
      if (i == deep && i > first) {
        EndDepth(target, first, deep);
        target.Begin(false);
      }
      view.TurnTo(_list[i]);
      view.TestsDepth = _list[i].IsAmongSolids;
      _list[i].Source->Draw(view, _list[i]);
      corners += _list[i].Corners;
      if (corners < cornersOfPiece) continue;
      glFlush();
      corners = 0;
    }
    // When the last entry needs depth the loop never reached the switch, so the deep part is ended
    // here.
    if (deep == end && deep > first) return EndDepth(target, first, deep);
    target.End();
  }
  void EndDepth(RenderTexture& target, size_t first, size_t end) const {
    target.End();
    if (!target.SmoothsAfterwards()) return;
    int part[4];
    // The figures' place is a share of the viewport, which is also put back afterwards for the
    // entries still to be drawn.
    glGetIntegerv(GL_VIEWPORT, part);
    Rect figures = PlaceOfFigures(first, end);
    // Without any figure, low stays 1 and high 0, which gives a width of -1.
    if (figures.Width <= 0) return;
    auto x = static_cast<float>(part[0]), y = static_cast<float>(part[1]);
    auto width = static_cast<float>(part[2]), height = static_cast<float>(part[3]);
    SmoothEdges(target,
                {x + figures.X * width, y + figures.Y * height, figures.Width * width, figures.Height * height});
    glViewport(part[0], part[1], part[2], part[3]);
  }
  // The part of the view that holds those of these entries, 0…1. Stages are painted, and smooth enough.
  Rect PlaceOfFigures(size_t first, size_t end) const {
    Vec2 low{1, 1}, high{0, 0};
    for (size_t i = first; i < end; i++) {
      const DrawEntry& entry = _list[i];
      // The bounds come from the figure and not from the pass, so its first pass is enough.
      auto* figure = entry.SolidRoot && entry.Pass == 0 ? dynamic_cast<SkinnedRenderer*>(entry.Source) : nullptr;
      if (!figure) continue;
      const Bounds& bounds = figure->Drawing().Bounds();
      for (int corner = 0; corner < 8; corner++) {
        // The bits of the number choose the sides: corner 5, binary 101, lies at +x, -y, +z.
        auto side = [&](int axis) { return corner >> axis & 1 ? 1.0f : -1.0f; };
        Vec3 at = bounds.Center + Scale(bounds.Extents, {side(0), side(1), side(2)});
        Vec4 seen = _view.Projection * Vec4{at.x, at.y, at.z, 1};
        // A corner beside or behind the eye has no usable place after the division by w, so the
        // whole view is taken.
        if (seen.w <= 0.01f) return {0, 0, 1, 1};
        // From -1…1 to 0…1: x 1 with w 2 gives 0.25 + 0.5 = 0.75. What lies outside is held at the
        // edge.
        Vec2 place{std::clamp(seen.x / seen.w / 2 + 0.5f, 0.0f, 1.0f),
                   std::clamp(seen.y / seen.w / 2 + 0.5f, 0.0f, 1.0f)};
        low = {std::min(low.x, place.x), std::min(low.y, place.y)};
        high = {std::max(high.x, place.x), std::max(high.y, place.y)};
      }
    }
    return {low.x, low.y, high.x - low.x, high.y - low.y};
  }
  static void Open(const Camera& camera, const RenderTexture& target) {
    Rect part = camera.PixelRect();
    auto whole = [](float value) { return static_cast<int>(std::lround(value)); };
    // Edges are rounded and sizes taken from them, so that neighbours meet: halves of 101 pixels
    // become 0 to 51 and 51 to 101, where rounded sizes would add up to 102. The top is counted
    // from the other end, as the picture is upside down: 0 to 40 of 100 starts at 60.
    int left = whole(part.X), top = target.Height() - whole(part.Top());
    int width = whole(part.Right()) - left, height = whole(part.Top()) - whole(part.Y);
    glViewport(left, top, width, height);
    glScissor(left, top, width, height);
    // glClear does not heed the viewport, only the scissor.
    glEnable(GL_SCISSOR_TEST);
    Clear(camera);
    glDisable(GL_SCISSOR_TEST);
  }

  View _view;
  DrawList _list;
  size_t _treated;  // the first so many are drawn before the effects, the others stay out of them
  std::vector<PostEffect*> _effects;
};

// Holds pointers to cameras and sources, which is why it may be drawn again only while these still
// live.
std::vector<Shot> lastShots;

void PlaceCanvases() {
  // Goes through a copy, so that the live list may change while a canvas is placed.
  for (Canvas* canvas : std::vector(Canvas::Live())) canvas->Place();
  CanvasPainter::NoteChanges();
}

const FrameStep draw(Moment::Draw, [] {
  if (Graphics::DrawsEachFrame()) {
    DrawFrame();
  } else {
    CanvasPainter::NoteChanges();
  }
});

}  // namespace

void DrawSource::EnterScenery() { sources.push_back(this); }
void DrawSource::LeaveScenery() { std::erase(sources, this); }

DrawList CollectDrawList(const View& view) {
  DrawList list;
  for (DrawSource* source : sources) source->Collect(view, list);
  SortForDrawing(view, list);
  return list;
}

DrawList CollectCanvases(const View& view) {
  DrawList list;
  for (Canvas* canvas : Canvas::Live()) canvas->Collect(view, list);
  SortForDrawing(view, list);
  return list;
}

View ViewOf(const Camera& camera) {
  const Transform& viewpoint = *camera.Transform();
  return {&camera,
          Upended(camera.Projection()),
          viewpoint.Position(),
          viewpoint.Forward(),
          camera.CullingMask(),
          viewpoint.Right(),
          viewpoint.Up()};
}

float View::PixelsOfUnit(float distance) const {
  // Half the height seen at that distance, in units. Orthographic size 5 on 1000 pixels gives 1000
  // / 10 = 100 pixels a unit. The near plane as least distance keeps the divisor from becoming 0.
  float half = Camera->Orthographic()
                   ? Camera->OrthographicSize()
                   : std::max(distance, Camera->Near()) * std::tan(Camera->FieldOfView() * DegreesToRadians / 2);
  return Camera->PixelRect().Height / (2 * half);
}

View OverlayView() {
  constexpr float depth = 100000;  // turned parts of a canvas reach out of its plane
  float width = static_cast<float>(Screen::Width()), height = static_cast<float>(Screen::Height());
  View view;
  // One unit is one pixel, counted from the bottom left.
  view.Projection = Upended(Mat4::Orthographic(0, width, 0, height, -depth, depth));
  return view;
}

void DrawCamera(Camera& camera) {
  if (!Graphics::IsOn()) return;
  LayoutGroup::RefreshAll();  // in the middle of a frame: they would not hear of the changes that are noted now
  PlaceCanvases();
  Shot shot(ViewOf(camera));
  Look look;
  shot.Prepare(look);
  shot.Draw();
  if (camera.Target()) {
    camera.Target()->CountChange();
  } else {
    // The screen's picture was drawn over, so the next DrawFrame must not take it for the last
    // one.
    lastLook.NeverRests();
  }
}

bool DrawFrame() {
  if (!Graphics::IsOn()) return false;
  PlaceCanvases();
  lastShots.clear();
  for (Camera* camera : CamerasInOrder()) lastShots.emplace_back(ViewOf(*camera));
  lastShots.emplace_back(OverlayView());
  Look look;
  look.Add(Graphics::ScreenPicture().InstanceId());
  look.Add(GlobalsVersion());
  for (const Shot& shot : lastShots) shot.Prepare(look);

  // The new look is stored whether or not it is the same, and compared with the one before.
  if (look.IsSameAs(std::exchange(lastLook, look))) return false;
  CountDrawnFrame();
  RepeatFrame();
  return true;
}

void RepeatFrame() {
  RenderTexture& picture = Graphics::ScreenPicture();
  picture.ForgetDepth();
  // A shot that clears the whole screen makes this needless. Otherwise the picture starts opaque
  // black, or the last frame would show through.
  if (std::none_of(lastShots.begin(), lastShots.end(),
                   [](const Shot& shot) { return shot.IsOnScreen() && shot.ClearsAll(); })) {
    picture.Begin(false);
    glDisable(GL_SCISSOR_TEST);
    glClearColor(0, 0, 0, 1);
    glClear(GL_COLOR_BUFFER_BIT);
  }
  for (const Shot& shot : lastShots) shot.Draw();
}

}  // namespace engine::detail
