/*
 * Smooths edges in two passes, since a shader cannot dependably read the texture it draws into.
 * The wanted part is first copied, with a margin, into a texture that is kept between calls. It is
 * then drawn back through the edge shader, which reads only the copy and discards pixels without
 * enough contrast, so that these keep what the picture holds. Both passes use the same pixel
 * coordinates, so a pixel has the same place in the copy as in the picture.
 */
#include "engine/render/SmoothEdges.h"

#include <epoxy/gl.h>

#include "engine/render/PostEffect.h"

namespace engine::detail {

namespace {

// Follows the edge at a pixel both ways to the ends of its step. Where the colour beside it comes over to its own side,
// it takes the more of that colour the nearer this end is, so that a line of a single pixel stays whole. What stands
// out from all around, a speck, fades by half.
const ShaderEntry smooth(ShaderSource{"Post/SmoothEdges",
                                      {{"_Pixel", ShaderValue::Vector}},
                                      R"(
#define At(place) texelFetch(_MainTex, max(place, 0), 0)
#define Seen(place) dot(At(place), vec4(0.299, 0.587, 0.114, 0.25))
  ivec2 pixel = ivec2(Uv * _Pixel.zw);
  const ivec2 right = ivec2(1, 0), up = ivec2(0, 1);
  float here = Seen(pixel);
  vec2 sides = vec2(Seen(pixel - right), Seen(pixel + right)), ends = vec2(Seen(pixel - up), Seen(pixel + up));
  float dark = min(here, min(min(sides.x, sides.y), min(ends.x, ends.y)));
  float bright = max(here, max(max(sides.x, sides.y), max(ends.x, ends.y)));
  if (bright - dark < max(0.05, bright * 0.125)) discard;

  vec2 lower = vec2(Seen(pixel - up - right), Seen(pixel - up + right));
  vec2 upper = vec2(Seen(pixel + up - right), Seen(pixel + up + right));
  vec2 bends = abs(lower + upper - 2.0 * sides), turns = abs(vec2(lower.x + lower.y, upper.x + upper.y) - 2.0 * ends);
  bool isLevel = bends.x + bends.y + 2.0 * abs(ends.x + ends.y - 2.0 * here) >=
                 turns.x + turns.y + 2.0 * abs(sides.x + sides.y - 2.0 * here);
  vec2 beside = isLevel ? ends : sides;
  bool isFirst = abs(beside.x - here) >= abs(beside.y - here);
  ivec2 along = isLevel ? right : up, across = (isLevel ? up : right) * (isFirst ? -1 : 1);
  float other = isFirst ? beside.x : beside.y, change = abs(other - here) * 0.5;

  const int reaches[6] = int[](0, 1, 2, 3, 5, 8);
  float nearest = 8.5, length = 0.0;
  bool comesOver = false;
  for (int way = -1; way <= 1; way += 2) {
    float end = 8.5;
    bool isOwn = false;
    for (int i = 1; i < 6 && end > 8.0; i++) {
      ivec2 place = pixel + along * (way * reaches[i]);
      isOwn = abs(Seen(place) - here) > change;
      if (isOwn || abs(Seen(place + across) - other) > change) end = float(reaches[i - 1] + reaches[i]) * 0.5;
    }
    if (end < nearest) comesOver = isOwn;
    nearest = min(nearest, end);
    length += end;
  }
  float share = comesOver ? 0.5 - nearest / length : 0.0;
  float around = (2.0 * (sides.x + sides.y + ends.x + ends.y) + lower.x + lower.y + upper.x + upper.y) / 12.0;
  float speck = smoothstep(0.0, 1.0, abs(around - here) / (bright - dark));
  return mix(At(pixel), At(pixel + across), max(share, speck * speck * 0.5));
)",
                                      Blend::None});

// With what is see-through in it.
const ShaderEntry copy(ShaderSource{"Post/Copy", {}, " return texture(_MainTex, Uv) * Color; ", Blend::None});

}  // namespace

void SmoothEdges(RenderTexture& picture, Rect part) {
  static const Ref<Material> material = Material::New(FindShader("Post/SmoothEdges"));
  static const Ref<Material> plain = Material::New(FindShader("Post/Copy"));
  // Shared by all pictures and only ever replaced by a larger one.
  static Ref<RenderTexture> before;
  // The shader looks up to 8 pixels along an edge and 1 across it, so this margin covers all that
  // it reads.
  constexpr int reach = 9;  // along an edge
  auto first = [](float edge, int from) { return std::max(static_cast<int>(edge) - from, 0); };
  auto end = [](float edge, int from, int size) { return std::min(static_cast<int>(std::ceil(edge)) + from, size); };
  // Sets the viewport to the part, widened by the margin, and returns the same area in pixels. For
  // a picture 100 wide and a part from 10.4 to 50.2, a margin of 9 gives 1 to 60 and a margin of 0
  // gives 10 to 51. The low side stops at 0, where the shader stops its reads too.
  auto open = [&](int margin) {
    int left = first(part.X, margin), low = first(part.Y, margin);
    int width = end(part.Right(), margin, picture.Width() + margin) - left,
        height = end(part.Top(), margin, picture.Height() + margin) - low;
    // A part beyond the picture gives a negative size, which glViewport refuses, leaving the
    // former viewport in force.
    glViewport(left, low, std::max(width, 0), std::max(height, 0));
    return Rect(left, low, width, height);
  };
  // Beyond the picture's edge its last pixels are repeated, or those of an earlier picture would shine in.
  const int width = picture.Width() + reach, height = picture.Height() + reach;
  // Each side grows by itself: after pictures of 800 × 600 and 600 × 800 the copy is 809 × 809 and
  // serves both without being made again.
  if (!before || before->Width() < width || before->Height() < height) {
    before = RenderTexture::New(std::max(width, before ? before->Width() : 0),
                                std::max(height, before ? before->Height() : 0));
  }
  auto shareOf = [](const RenderTexture& whole, Rect pixels) {
    float width = static_cast<float>(whole.Width()), height = static_cast<float>(whole.Height());
    return Rect(pixels.X / width, pixels.Y / height, pixels.Width / width, pixels.Height / height);
  };

  before->Begin(false);
  // The arguments are evaluated first, so open has set the viewport before anything is drawn.
  FillViewport(plain, picture.GraphicsId(), Color::White(), shareOf(picture, open(reach)));
  before->End();
  auto columns = static_cast<float>(before->Width()), rows = static_cast<float>(before->Height());
  // The size of the copy, not of the picture: the shader turns Uv into a pixel of the copy, which
  // may be much larger.
  material->SetVector("_Pixel", {1 / columns, 1 / rows, columns, rows});
  picture.Begin(false);
  // Without the margin, which is there only to be read.
  FillViewport(material, before->GraphicsId(), Color::White(), shareOf(*before, open(0)));
  picture.End();
}

}  // namespace engine::detail
