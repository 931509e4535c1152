#pragma once
#include <cstring>
#include <vector>

#include "engine/math/Vectors.h"
#include "engine/object/Object.h"

namespace engine {

class Camera;
class Canvas;

namespace detail {

// What a camera sees, or the screen itself for overlay canvases.
struct View {
  const engine::Camera* Camera = nullptr;
  Mat4 Projection;  // from the world to the picture, whose top row comes first
  Vec3 Position, Forward{0, 0, 1};
  int Mask = -1;
};

class DrawSource;

// Everything visible enters one list a camera. It is drawn by layer and order, then far before near, then by turn
// and place.
struct DrawEntry {
  DrawSource* Source = nullptr;
  int Part = 0;  // for a source that adds several
  int Layer = 0;
  int Order = 0;
  float Distance = 0;
  int Turn = 0;  // for figures made of several sources
  int Place = 0;
  bool NeedsDepth = false;
  engine::Canvas* Canvas = nullptr;  // touches follow the same order
};
using DrawList = std::vector<DrawEntry>;

// A number for all that decides how something looks. As long as it stays the same nothing has to be drawn again.
class Look {
public:
  template <class T>
  requires std::is_trivially_copyable_v<T>
  void Add(const T& value) {
    unsigned char bytes[sizeof(T)];
    std::memcpy(bytes, &value, sizeof(T));
    for (unsigned char byte : bytes) _hash = (_hash ^ byte) * 0x100000001b3;
  }
  void Add(const Ref<Object>& object) { Add(IdOf(object)); }
  // Looks different in each frame.
  void NeverRests() { _rests = false; }
  uint64_t Number() const { return _hash; }
  bool IsSameAs(const Look& other) const { return _rests && other._rests && _hash == other._hash; }

private:
  uint64_t _hash = 0xcbf29ce484222325;
  bool _rests = true;
};

// A component that a camera may see.
class DrawSource {
public:
  // Adds what there is to draw for that view, in any order.
  virtual void Collect(const View& view, DrawList& list) = 0;
  // Once for each entry before anything is drawn.
  virtual void Prepare(const DrawEntry& entry, Look& look) {
    static_cast<void>(entry);
    look.NeverRests();
  }
  virtual void Draw(const View& view, const DrawEntry& entry) = 0;

protected:
  ~DrawSource() = default;
  // While the component is live.
  void EnterScenery();
  void LeaveScenery();
};

// Sorted, the first to be drawn first.
DrawList CollectDrawList(const View& view);

}  // namespace detail
}  // namespace engine
