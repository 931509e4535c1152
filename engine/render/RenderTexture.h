#pragma once
#include "engine/render/Texture.h"

namespace engine {

namespace detail {
struct Pixels;
}

// A texture that cameras draw into.
class RenderTexture : public Texture {
public:
  // The samples a pixel count for meshes.
  static Ref<RenderTexture> New(int width, int height, int depthBits = 24, int samples = 1);
  ~RenderTexture() override;

  // For drawing code. Whoever needs no depth should not ask for it: without it software drivers fill rectangles at
  // twice the speed.
  void Bind(bool withDepth);
  detail::Pixels Read();

private:
  RenderTexture() = default;
  void Make();

  unsigned _plain = 0;  // frame buffers without and with depth
  unsigned _deep = 0;
  unsigned _depth = 0;
  int _depthBits = 24;
  int _samples = 1;
};

}  // namespace engine
