#pragma once
#include <bit>
#include <cstring>
#include <vector>

#include "engine/math/Vectors.h"
#include "engine/object/Object.h"

namespace engine {

class Camera;
class Canvas;
class Transform;

namespace detail {

// What a camera sees, or the screen itself for overlay canvases.
struct View {
  const engine::Camera* Camera = nullptr;
  Mat4 Projection;  // from the world to the picture, whose top row comes first
  Vec3 Position, Forward{0, 0, 1};
  int Mask = -1;
  Vec3 Right{1, 0, 0}, Up{0, 1, 0};
  Vec3 ToLight{0, 0, -1};
  Vec3 LightColor{1, 1, 1};  // what lit colours are multiplied by
  bool TestsDepth = false;   // while pictures are drawn that solid things hide

  // How large one unit of the world is in the picture, that far ahead.
  float PixelsOfUnit(float distance) const;
};

class DrawSource;

// Everything visible enters one list a camera; `SortForDrawing` says in which order it is drawn.
struct DrawEntry {
  DrawSource* Source = nullptr;
  int Part = 0;  // for a source that adds several
  int Layer = 0;
  int Order = 0;
  float Distance = 0;
  int Place = 0;
  int ObjectLayer = 0;  // decides which lights shine on it
  // Of meshes.
  int Pass = 0, Turn = 0;
  int Level = 0;                         // 0 is the finest
  const Transform* SolidRoot = nullptr;  // none for what hides nothing
  int Figure = 0;
  int Corners = 0;  // of its triangles
  bool NeedsDepth = false;
  bool IsAmongSolids = false;
  engine::Canvas* Canvas = nullptr;  // touches follow the same order
  bool IsBoard = false;              // a canvas that stands in the world
};
using DrawList = std::vector<DrawEntry>;

// A number for all that decides how something looks. As long as it stays the same nothing has to be drawn again.
class Look {
public:
  template <class T>
  requires std::is_trivially_copyable_v<T>
  void Add(const T& value) {
    uint32_t words[(sizeof(T) + 3) / 4] = {};
    std::memcpy(words, &value, sizeof(T));
    for (uint32_t word : words) _hash = std::rotl((_hash ^ word) * 0x9e3779b97f4a7c15, 29);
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
