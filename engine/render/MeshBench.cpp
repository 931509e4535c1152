/*
 * Benchmarks for figures on screen. The first sets a whole engine frame against BareFrame, which
 * draws the same scene from vertices worked out beforehand and so shows how little the graphics
 * side needs. The second times the engine's step and the bending of vertices without drawing. In
 * both, a Session has to exist before any object is made and has to outlive them, so it is the
 * first local variable.
 */
#include <epoxy/gl.h>

#include "engine/animation/ClipPlayer.h"
#include "engine/app/BareProgram.h"
#include "engine/app/Comparison.h"
#include "engine/app/Memory.h"
#include "engine/engine.h"
#include "engine/files/Paths.h"
#include "engine/files/Resources.h"
#include "engine/math/Random.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshPass.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/ReadyMesh.h"
#include "engine/render/Scenery.h"
#include "engine/render/Screen.h"
#include "engine/render/SkinnedRenderer.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"

namespace engine {

namespace {

using namespace detail;

// The engine for the length of a benchmark.
struct Session {
  // The fixed seed and the manual clock keep scene and motion the same from run to run.
  explicit Session(int samples = 1) {
    TuneMemory();
    App::Start(
        {.Graphics = GraphicsMode::Offscreen, .ManualClock = true, .Seed = 1, .ContentPath = Paths::BuiltContent()});
    Screen::SetMultiSample(samples);
  }
  ~Session() { App::Shutdown(); }
};

Ref<SceneObject> Figure() { return Clone(Resources::Load<SceneObject>("mannequin/figure")); }

// Clips, bones, vertices and pixels.
void Frame() {
  App::Step();
  DrawFrame();
  // Waits until the graphics side is done, so that its work falls into the measured time.
  // BareFrame::Draw ends the same way.
  glFinish();
}

// The triangles of one frame in a single ready buffer, drawn in four calls with the least that a shader can do for
// them: surfaces with one texture and one edge of shade, outlines in one colour, faces, quads.
class BareFrame {
public:
  // Takes poses and camera as they are now. Whatever moves later does not show in Draw.
  BareFrame(const Camera& camera, const std::vector<Rect>& quads, const Ref<Texture>& page)
      : _view(ViewOf(camera)),
        _page(page),
        _picture(RenderTexture::New(Screen::Width(), Screen::Height(), 24, Screen::MultiSample())) {
    for (const DrawEntry& entry : CollectDrawList(_view)) AddMesh(entry);
    for (const Rect& quad : quads) {
      // Two triangles with six vertices of their own, so the numbers in _corners[Quads] run on
      // without a gap. Draw relies on this when it passes just the first number of each piece.
      for (Vec2 corner : {Vec2{0, 1}, {1, 1}, {1, 0}, {0, 1}, {1, 0}, {0, 0}}) {
        Vec2 place = quad.Min() + Scale(corner, quad.Size());
        _corners[Quads].push_back(static_cast<int>(_vertices.size()));
        // From pixels around the middle of the screen, with y downwards, to clip space from -1 to
        // 1. At a width of 1280, x = 320 becomes 0.5.
        _vertices.push_back(
            {{place.x * 2 / Screen::Width(), -place.y * 2 / Screen::Height(), 0, 1}, {}, {corner.x, 1 - corner.y}});
      }
    }
    Upload();
  }
  // Counts the figures' triangles; those of the quads are left out.
  size_t Triangles() const { return (_corners[Surfaces].size() + _corners[Lines].size() + _corners[Faces].size()) / 3; }

  void Draw() {
    _picture->Begin(true, true);
    glViewport(0, 0, _picture->Width(), _picture->Height());
    // glClear leaves the depth alone while its mask is off, and the end of the previous Draw has
    // turned it off.
    glDepthMask(GL_TRUE);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
    glBindVertexArray(_layout);
    glActiveTexture(GL_TEXTURE0);
    glBindTexture(GL_TEXTURE_2D, _page->GraphicsId());
    for (unsigned what : {GL_BLEND, GL_STENCIL_TEST}) glDisable(what);
    for (unsigned what : {GL_DEPTH_TEST, GL_CULL_FACE}) glEnable(what);
    glCullFace(GL_BACK);
    Draw(Surfaces, _shaded);
    // Outlines are the same surfaces pushed outwards. With their front sides dropped, just the rim
    // around the figure remains to be seen.
    glCullFace(GL_FRONT);
    Draw(Lines, _plain);
    glDisable(GL_CULL_FACE);
    glEnable(GL_BLEND);
    // For colours that are already multiplied by their alpha.
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glDepthMask(GL_FALSE);
    // The quads further down choose no program and no blending of their own; they go on with what
    // is set here.
    Draw(Faces, _textured);
    _picture->End();
    _picture->Begin(false);
    glDisable(GL_DEPTH_TEST);
    // In pieces, as the driver fills rectangles fastest.
    constexpr int most = 4092;
    // 4092 is 682 quads of six corners, so no quad is split. 2,000 quads have 12,000 corners and
    // take three calls: 4092, 4092 and 3816.
    for (int done = 0, count = static_cast<int>(_corners[Quads].size()); done < count; done += most) {
      glDrawArrays(GL_TRIANGLES, _corners[Quads][done], std::min(most, count - done));
    }
    glFinish();
  }

private:
  // Used as an index. Quads must stay last, because _buffers has room for the first three kinds
  // only.
  enum Kind { Surfaces, Lines, Faces, Quads };
  // Upload works out its offsets from this order and these sizes.
  struct Vertex {
    Vec4 Place;
    Vec3 Normal;
    Vec2 Uv;
  };

  void AddMesh(const DrawEntry& entry) {
    auto* skinned = dynamic_cast<SkinnedRenderer*>(entry.Source);
    auto* stiff = dynamic_cast<MeshRenderer*>(entry.Source);
    if (!skinned && !stiff) return;
    const MeshData& mesh = *(skinned ? skinned->Mesh() : stiff->Mesh())->Data();
    // Bent on the processor and already in world space, with the vertices of the finest level,
    // whatever level the entry has.
    std::vector<PlacedVertex> placed = (skinned ? skinned->Drawing() : stiff->Drawing()).InWorld();
    const Material& material = *static_cast<Renderer*>(entry.Source)->SharedMaterials()[entry.Part];
    const MeshPass& pass = PassesOf(*material.Shader())[entry.Pass];
    // The triangles of a mesh count from 0, so this is added to each corner to reach its place in
    // the common list.
    int first = static_cast<int>(_vertices.size());
    for (size_t i = 0; i < placed.size(); i++) {
      Vec3 p = placed[i].Position;
      // Does for outlines what the engine leaves to its shader. Looks needs an element for each
      // vertex here.
      if (pass.IsLine) p += placed[i].Outward * (material.GetFloat("_Outline") * mesh.Looks[i].Line);
      // Projected once, so that the shader has nothing left to do but pass the place on.
      _vertices.push_back({_view.Projection * Vec4{p.x, p.y, p.z, 1}, placed[i].Normal, mesh.Uv[i]});
    }
    // Level 0 is the mesh itself, and level n is Coarse[n - 1].
    const auto& triangles = entry.Level ? mesh.Coarse[entry.Level - 1].Triangles : mesh.Triangles;
    const auto& parts = entry.Level ? mesh.Coarse[entry.Level - 1].Parts : mesh.Parts;
    Kind kind = pass.IsLine                                                        ? Lines
                : pass.ShaderFor(*material.Shader()).Source().Blend == Blend::None ? Surfaces
                                                                                   : Faces;
    // Parts holds where each part ends. With {30, 90}, part 1 takes corners 30 to 89. An empty
    // list means a single part with everything.
    size_t end = parts.empty() ? triangles.size() : parts[entry.Part];
    for (size_t i = entry.Part ? parts[entry.Part - 1] : 0; i < end; i++)
      _corners[kind].push_back(first + triangles[i]);
  }

  void Upload() {
    glGenVertexArrays(1, &_layout);
    glBindVertexArray(_layout);
    glGenBuffers(3, _buffers);
    for (Kind kind : {Surfaces, Lines, Faces}) {
      glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, _buffers[kind]);
      glBufferData(GL_ELEMENT_ARRAY_BUFFER, std::ssize(_corners[kind]) * sizeof(int), _corners[kind].data(),
                   GL_STATIC_DRAW);
    }
    unsigned buffer;
    glGenBuffers(1, &buffer);
    glBindBuffer(GL_ARRAY_BUFFER, buffer);
    glBufferData(GL_ARRAY_BUFFER, std::ssize(_vertices) * sizeof(Vertex), _vertices.data(), GL_STATIC_DRAW);
    size_t offset = 0;
    // Gives sizes 4, 3, 2 at offsets 0, 16 and 28 bytes: size-- yields the old size for the offset
    // before it shrinks.
    for (int place = 0, size = 4; place < 3; place++, offset += size-- * sizeof(float)) {
      glEnableVertexAttribArray(place);
      glVertexAttribPointer(place, size, GL_FLOAT, GL_FALSE, sizeof(Vertex), reinterpret_cast<void*>(offset));
    }
    const std::string vertex = R"(
      layout(location = 0) in vec4 place; layout(location = 1) in vec3 normal; layout(location = 2) in vec2 uv;
      out vec2 Uv; out vec3 Normal;
      void main() { gl_Position = place; Normal = normal; Uv = uv; })";
    auto with = [&](const std::string& color) {
      return BareProgram(
          vertex, "in vec2 Uv; in vec3 Normal; uniform sampler2D t; out vec4 c; void main() { c = " + color + "; }");
    };
    // The shade is 0.8 where the dot product is below 0.1 and 1 where it is above 0.2, which
    // leaves one narrow edge.
    _shaded = with("texture(t, Uv) * mix(0.8, 1.0, smoothstep(0.1, 0.2, dot(normalize(Normal), vec3(0.4, 0.6, 0.7))))");
    _plain = with("vec4(0.3, 0.2, 0.3, 1.0)");
    _textured = with("texture(t, Uv)");
  }

  void Draw(Kind kind, unsigned program) {
    glUseProgram(program);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, _buffers[kind]);
    glDrawElements(GL_TRIANGLES, static_cast<int>(_corners[kind].size()), GL_UNSIGNED_INT, nullptr);
  }

  View _view;
  Ref<Texture> _page;
  Ref<RenderTexture> _picture;
  std::vector<Vertex> _vertices;
  std::vector<int> _corners[4];
  unsigned _layout = 0, _buffers[3] = {}, _shaded = 0, _plain = 0, _textured = 0;
};

// Two rows of five, each figure that many pixels high, below 2,000 small pictures.
void TenFiguresAndQuads(benchmark::State& state) {
  Session session(static_cast<int>(state.range(1)));
  auto& camera = SceneObject::New("camera")->Add<Camera>();
  constexpr float height = 1.58f, distance = 12;
  // Half the height that the camera sees at the figures' distance, in world units. With a screen
  // of 720 and figures of 200 pixels it is 1.58 * 720 / 200 / 2 = 2.844, which makes a field of
  // view of about 26.7 degrees.
  float half = height * Screen::Height() / state.range(0) / 2;
  camera.SetFieldOfView(2 * std::atan(half / distance) / DegreesToRadians);
  camera.Transform()->SetPosition({0, 2.8f, distance});
  camera.Transform()->LookAt({0, 0.8f, 0});
  // Odd figures stand behind, even ones in front. The gaps grow with the visible height, so the
  // rows fill the same share of the picture at both sizes.
  for (int i = 0; i < 10; i++) Figure()->Transform()->SetPosition({(i - 4.5f) * half * 0.33f, 0, i % 2 ? -0.6f : 0.6f});

  Ref<SceneObject> canvas = SceneObject::NewRect("canvas");
  canvas->Add<Canvas>().SetMode(CanvasMode::Overlay);
  constexpr int size = 32;
  // All four channels are 90, alpha too, so each quad has to be blended with what is below it.
  Ref<Texture> page = Texture::New(size, size, std::vector<uint8_t>(size * size * 4, 90));
  Ref<Sprite> sprite = Sprite::New(page, {0, 0, size, size});
  std::vector<Rect> quads;
  for (int i = 0; i < 2000; i++) {
    Ref<SceneObject> object = SceneObject::NewRect("item", canvas->Transform());
    // The same rectangle goes to the canvas and to BareFrame, so both sides fill the same area.
    quads.emplace_back(Random::Int(-560, 530), Random::Int(-315, 285), size, size);
    object->RectTransform()->SetSize(quads.back().Size());
    object->RectTransform()->SetAnchoredPosition(quads.back().Center());
    object->Add<Image>().SetSprite(sprite);
  }
  // Must come before BareFrame, which collects the figures as they are posed now. Each side also
  // draws once before it is measured.
  Frame();
  BareFrame bare(camera, quads, page);
  bare.Draw();
  Compare(state, Frame, [&] { bare.Draw(); });
  state.counters["triangles"] = static_cast<double>(bare.Triangles());
}
BENCHMARK(TenFiguresAndQuads)
    ->ArgNames({"pixels", "samples"})
    ->ArgsProduct({{200, 400}, {1, 4}})
    ->UseManualTime()
    ->Unit(benchmark::kMillisecond);

// Ten figures that fade from one motion into another: a whole step of the engine, then all their vertices at the
// finest level. "ratio" is the share of the millisecond that this may take.
void PoseTenFigures(benchmark::State& state) {
  Session session;
  std::vector<Ref<SkinnedRenderer>> renderers;
  for (int i = 0; i < 10; i++) {
    Ref<SceneObject> figure = Figure();
    for (auto& renderer : figure->GetBelow<SkinnedRenderer>(false)) renderers.push_back(renderer);
    // Runs for each new figure, so the fades start one step apart: the first is nine steps ahead
    // of the last.
    App::Step();
    // Long enough that both motions stay in the blend for the whole run.
    constexpr float forEver = 10000;
    figure->Get<ClipPlayer>()->CrossFade("walk", forEver);
  }
  std::vector<double> steps, bends;
  for (auto _ : state) {
    steps.push_back(Seconds([] { App::Step(); }));
    bends.push_back(Seconds([&] {
      for (auto& renderer : renderers) renderer->Bend();
    }));
    state.SetIterationTime(steps.back() + bends.back());
  }
  state.counters["step_ms"] = Median(steps) * 1000;
  state.counters["skin_ms"] = Median(bends) * 1000;
  // Seconds times 1000, over one millisecond: 0.6 means that 0.6 ms were used.
  state.counters["ratio"] = (Median(steps) + Median(bends)) * 1000;
}
BENCHMARK(PoseTenFigures)->UseManualTime()->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace engine
