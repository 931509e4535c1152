/*
 * Benchmarks the frames of an overlay canvas against a bare draw call of the same quads. Measure
 * starts the engine offscreen, builds the scene and gives Compare two callbacks: one changes what
 * the benchmark asks for and steps the engine, the other draws the ready vertex buffer. Scene
 * places its items and runs one frame before it bakes that buffer from their meshes. Both
 * callbacks end with glFinish, so drawing still under way is waited for.
 */
#include <epoxy/gl.h>

#include "engine/app/BareProgram.h"
#include "engine/app/Comparison.h"
#include "engine/engine.h"
#include "engine/math/Random.h"
#include "engine/render/RenderTexture.h"
#include "engine/render/Screen.h"
#include "engine/render/Shader.h"
#include "engine/text/Label.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"

namespace {

using namespace engine;

constexpr int Pictures = 2000;
constexpr int Labels = 200;
constexpr int PageSize = 1024, Cell = 32;

Ref<Texture> MakePage() {
  std::vector<uint8_t> pixels(PageSize * PageSize * 4, 255);
  for (int i = 0; i < PageSize * PageSize; i++) {
    // The page holds 32 × 32 cells, so Cell is also the number of cells in a row: row 33, column
    // 70 gives 33 / 32 * 32 + 70 / 32 = 34.
    int cell = i / PageSize / Cell * Cell + i % PageSize / Cell;
    // The remainder keeps colours in 96 to 255, so they fit a byte; alpha stays 255.
    for (int c = 0; c < 3; c++) pixels[i * 4 + c] = static_cast<uint8_t>(96 + cell * (c + 3) % 160);
  }
  return Texture::New(PageSize, PageSize, std::move(pixels));
}

// 2,000 pictures with 200 labels between them.
class Scene {
public:
  Scene() {
    Ref<SceneObject> canvas = SceneObject::NewRect("canvas");
    canvas->Add<Canvas>().SetMode(CanvasMode::Overlay);
    Ref<Texture> page = MakePage();
    const char* words[] = {"攻撃力が上昇", "山札から一枚引く", "炎の召喚士",
                           "手札に戻す",   "星屑の竜騎兵",     "防御の構え"};
    for (int i = 0; i < Pictures + Labels; i++) {
      Ref<SceneObject> object = SceneObject::NewRect("item", canvas->Transform());
      object->RectTransform()->SetSize({31, 31});
      // One item in eleven is a label: 2200 items give 200 labels, each after ten pictures, which
      // breaks up runs of one texture.
      if (i % 11 == 10) {
        auto& label = object->Add<Label>();
        label.SetWrap(false);
        label.SetFontSize(18);
        label.SetText(words[i / 11 % std::size(words)] + std::to_string(i));
      } else {
        // The index wraps after 1024 cells, so later items share cells with earlier ones. Item 33
        // takes x = 32, y = 32.
        float x = static_cast<float>(i % Cell * Cell), y = static_cast<float>(i / Cell % Cell * Cell);
        object->Add<Image>().SetSprite(Sprite::New(page, {x, y, Cell - 1, Cell - 1}));
      }
      _items.push_back(object->RectTransform().Get());
      _places.emplace_back(Random::Int(-560, 490), Random::Int(-290, 290));
    }
    Move(0);
    App::Step();
    MakeReady(page);
  }

  void Move(int frame) {
    // The offset repeats after 30 frames and is at most (29, 14), since the halving is in whole
    // numbers.
    Vec2 offset{static_cast<float>(frame % 30), static_cast<float>(frame % 30 / 2)};
    for (size_t i = 0; i < _items.size(); i++) _items[i]->SetAnchoredPosition(_places[i] + offset);
  }

  // The same quads as one drawing of one texture.
  void DrawReady() {
    _picture->Begin(false);
    glViewport(0, 0, _picture->Width(), _picture->Height());
    glClear(GL_COLOR_BUFFER_BIT);
    glUseProgram(_program);
    glBindVertexArray(_layout);
    glActiveTexture(GL_TEXTURE0);
    glBindTexture(GL_TEXTURE_2D, _texture);
    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glDrawArrays(GL_TRIANGLES, 0, _count);
    glFinish();
  }

private:
  void MakeReady(const Ref<Texture>& page) {
    std::vector<float> data;
    for (RectTransform* item : _items) {
      UiMesh mesh;
      auto graphic = item->SceneObject()->Get<Graphic>();
      graphic->BuildMesh(mesh);
      for (const UiVertex& vertex : mesh.Vertices) {
        Vec3 p = item->WorldMatrix().Point(Vec3(vertex.Position));
        // Canvas pixels become clip coordinates for a picture of 1138 × 640: x = 0 gives -1 and x
        // = 1138 gives 1, while y is turned over, 0 to 1 and 640 to -1.
        data.insert(data.end(), {p.x / 569 - 1, 1 - p.y / 320, vertex.Uv.x, vertex.Uv.y});
      }
    }
    _count = static_cast<int>(data.size() / 4);
    _texture = page->GraphicsId();
    glGenVertexArrays(1, &_layout);
    glBindVertexArray(_layout);
    unsigned buffer;
    glGenBuffers(1, &buffer);
    glBindBuffer(GL_ARRAY_BUFFER, buffer);
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(data.size() * sizeof(float)), data.data(), GL_STATIC_DRAW);
    glVertexAttribPointer(0, 4, GL_FLOAT, GL_FALSE, 0, nullptr);
    glEnableVertexAttribArray(0);
    _program = BareProgram(
        "layout(location=0) in vec4 a; out vec2 uv; void main(){ uv = a.zw; gl_Position = vec4(a.xy, 0, 1); }",
        "in vec2 uv; uniform sampler2D t; out vec4 c; void main(){ c = texture(t, uv); }");
  }

  std::vector<RectTransform*> _items;
  std::vector<Vec2> _places;
  unsigned _program = 0, _layout = 0, _texture = 0;
  int _count = 0;
  // Needs the screen's size, so a Scene may be made only after App::Start.
  Ref<RenderTexture> _picture = RenderTexture::New(Screen::Width(), Screen::Height());
};

enum class Change { AllMove, AnotherThing, Nothing };

void Measure(benchmark::State& state, Change change) {
  App::Start({.Graphics = GraphicsMode::Offscreen, .Seed = 1});
  {
    // The inner block destroys the scene before App::Shutdown, as it holds engine objects.
    Scene scene;
    int frame = 0;
    auto show = [&] {
      frame++;
      if (change == Change::AllMove) scene.Move(frame);
      if (change == Change::AnotherThing) SetGlobalFloat("_GameTime", static_cast<float>(frame));
      App::Step();
      glFinish();
    };
    Compare(state, show, [&] { scene.DrawReady(); });
  }
  App::Shutdown();
}

// All move; all stand still while something else changes; nothing changes, so that the last picture serves.
void CanvasMoving(benchmark::State& state) { Measure(state, Change::AllMove); }
void CanvasStill(benchmark::State& state) { Measure(state, Change::AnotherThing); }
void CanvasAtRest(benchmark::State& state) { Measure(state, Change::Nothing); }
BENCHMARK(CanvasMoving)->UseManualTime()->Unit(benchmark::kMillisecond);
BENCHMARK(CanvasStill)->UseManualTime()->Unit(benchmark::kMillisecond);
BENCHMARK(CanvasAtRest)->UseManualTime()->Unit(benchmark::kMillisecond);

}  // namespace
