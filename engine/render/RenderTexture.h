#pragma once
#include "engine/render/Texture.h"

namespace engine {

namespace detail {
struct Picture;
}

// A texture that cameras draw into.
class RenderTexture : public Texture {
public:
  // Samples a pixel smooth the edges of meshes; pictures and texts are smooth by themselves. Two are not taken: the
  // edges are smoothed afterwards, which is quick without a graphics card too.
  static Ref<RenderTexture> New(int width, int height, int depthBits = 24, int samples = 1);
  ~RenderTexture() override;
  int Samples() const { return _samples; }
  bool SmoothsAfterwards() const { return _samples == 2; }

  // For drawing code: between the two all is drawn into it. Whoever needs no depth should not ask for it: without it
  // software drivers fill rectangles at twice the speed.
  // `clearsAll` promises that nothing of the old picture will be left.
  void Begin(bool withDepth, bool clearsAll = false);
  void End();
  // The next who asks for depth finds it cleared.
  void ForgetDepth() { _isDepthStale = true; }
  detail::Picture Read();

private:
  RenderTexture() = default;
  void Make();
  void MakeDeep();
  bool TakesSamples() const { return _samples > 2; }
  void Copy(unsigned from, unsigned to) const;

  unsigned _plain = 0;  // frame buffers without and with depth
  unsigned _deep = 0;
  unsigned _depth = 0;
  unsigned _sampled = 0;  // colours of the latter when it has several samples
  int _samples = 1;
  bool _isDepthStale = true;
  bool _isDeep = false;  // what Begin asked for
};

}  // namespace engine
