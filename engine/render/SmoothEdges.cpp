#include "engine/render/SmoothEdges.h"

#include <epoxy/gl.h>

#include "engine/render/PostEffect.h"

namespace engine::detail {

namespace {

// Where the corners around a pixel differ, it is mixed with those along the edge. The longer reach counts only while it
// meets no other colour than the corners have. What stands out from all corners, a speck or a hair, fades by half.
const ShaderEntry smooth(ShaderSource{"Post/SmoothEdges",
                                      {{"_Pixel", ShaderValue::Vector}},
                                      R"(
  const vec4 eye = vec4(0.299, 0.587, 0.114, 0.25);
  vec2 p = _Pixel.xy;
  ivec2 pixel = ivec2(Uv * _Pixel.zw);
  ivec2 low = max(pixel - 1, 0), high = pixel + 1;
  vec4 here = texelFetch(_MainTex, pixel, 0), corner1 = texelFetch(_MainTex, low, 0);
  vec4 corner2 = texelFetch(_MainTex, high, 0), corner3 = texelFetch(_MainTex, ivec2(high.x, low.y), 0);
  vec4 corner4 = texelFetch(_MainTex, ivec2(low.x, high.y), 0);
  float middle = dot(here, eye), a = dot(corner1, eye), b = dot(corner3, eye);
  float c = dot(corner4, eye), d = dot(corner2, eye);
  float dark = min(middle, min(min(a, b), min(c, d))), bright = max(middle, max(max(a, b), max(c, d)));
  if (bright - dark < max(0.05, bright * 0.125)) discard;
  vec2 along = vec2(c + d - a - b, a + c - b - d);
  float least = min(abs(along.x), abs(along.y)) + max((a + b + c + d) * 0.03125, 0.0078);
  along = clamp(along / least, -8.0, 8.0) * p;
  vec4 near = (texture(_MainTex, Uv - along / 6.0) + texture(_MainTex, Uv + along / 6.0)) * 0.5;
  vec4 far = near * 0.5 + (texture(_MainTex, Uv - along * 0.5) + texture(_MainTex, Uv + along * 0.5)) * 0.25;
  float level = dot(far, eye);
  float speck = abs((a + b + c + d) * 0.25 - middle) / (bright - dark);
  return mix(level < dark || level > bright ? near : far, (corner1 + corner2 + corner3 + corner4) * 0.25, speck * speck * 0.5);
)",
                                      Blend::None});

// With what is see-through in it.
const ShaderEntry copy(ShaderSource{"Post/Copy", {}, " return texture(_MainTex, Uv) * Color; ", Blend::None});

}  // namespace

void SmoothEdges(RenderTexture& picture, Rect part) {
  static const Ref<Material> material = Material::New(FindShader("Post/SmoothEdges"));
  static const Ref<Material> plain = Material::New(FindShader("Post/Copy"));
  static Ref<RenderTexture> before;
  constexpr int reach = 5;  // along an edge
  auto first = [](float edge, int from) { return std::max(static_cast<int>(edge) - from, 0); };
  auto end = [](float edge, int from, int size) { return std::min(static_cast<int>(std::ceil(edge)) + from, size); };
  auto open = [&](int margin) {
    int left = first(part.X, margin), low = first(part.Y, margin);
    int width = end(part.Right(), margin, picture.Width() + margin) - left,
        height = end(part.Top(), margin, picture.Height() + margin) - low;
    glViewport(left, low, std::max(width, 0), std::max(height, 0));
    return Rect(left, low, width, height);
  };
  // Beyond the picture's edge its last pixels are repeated, or those of an earlier picture would shine in.
  const int width = picture.Width() + reach, height = picture.Height() + reach;
  if (!before || before->Width() < width || before->Height() < height) {
    before = RenderTexture::New(std::max(width, before ? before->Width() : 0),
                                std::max(height, before ? before->Height() : 0));
  }
  auto shareOf = [](const RenderTexture& whole, Rect pixels) {
    float width = static_cast<float>(whole.Width()), height = static_cast<float>(whole.Height());
    return Rect(pixels.X / width, pixels.Y / height, pixels.Width / width, pixels.Height / height);
  };

  before->Begin(false);
  FillViewport(plain, picture.GraphicsId(), Color::White(), shareOf(picture, open(reach)));
  before->End();
  auto columns = static_cast<float>(before->Width()), rows = static_cast<float>(before->Height());
  material->SetVector("_Pixel", {1 / columns, 1 / rows, columns, rows});
  picture.Begin(false);
  FillViewport(material, before->GraphicsId(), Color::White(), shareOf(*before, open(0)));
  picture.End();
}

}  // namespace engine::detail
