#pragma once
#include <map>

#include "engine/math/Color.h"
#include "engine/render/Texture.h"

namespace engine {

// Relative to a bone; the turn in degrees, anticlockwise.
struct Placement2D {
  Vec2 At;
  float Turn = 0;
  Vec2 Scale{1, 1};
};

struct Attachment2D {
  Ref<engine::Sprite> Sprite;
  Placement2D Place;
};

// The pictures that slots can show. A copy shares nothing that can be changed.
class Skin2D {
public:
  using Key = std::pair<int, std::string>;  // slot and name

  std::string Name;
  std::map<Key, Attachment2D> Attachments;
};

struct Animation2D {
  enum class Target { Move, Turn, Scale, Color, Attachment };
  struct Key {
    float Time = 0;
    Vec4 Value;
    std::string Attachment;
    float (*Ease)(float) = nullptr;  // on the way to the next key
  };
  struct Channel {
    // The last key that has been reached, else the first.
    const Key& KeyAt(float time) const;
    Vec4 ValueAt(float time) const;

    Target Kind = Target::Move;
    int Index = 0;          // of the bone or slot
    std::vector<Key> Keys;  // at least one, in the order of time
  };
  struct Event {
    float Time = 0;
    std::string Name;
  };

  std::string Name;
  float Length = 0;
  std::vector<Channel> Channels;
  std::vector<Event> Events;  // in the order of time
};

// What README.md describes.
class SkeletonData : public Asset {
public:
  struct Bone {
    std::string Name;
    int Parent = -1;  // an earlier one
    Placement2D Place;
  };
  struct Slot {
    std::string Name;
    int Bone = 0;
    std::string Attachment;
    engine::Color Color;
  };

  // Throws a ParseError.
  static Ref<SkeletonData> Read(const std::string& text);

  // None, and -1, for an unknown name.
  const Skin2D* FindSkin(std::string_view name) const;
  const Animation2D* FindAnimation(std::string_view name) const;
  int FindBone(std::string_view name) const;

  std::vector<Bone> Bones;
  std::vector<Slot> Slots;
  std::vector<Skin2D> Skins;
  std::vector<Animation2D> Animations;
};

namespace detail {

template <class T>
int IndexOfName(const std::vector<T>& list, std::string_view name) {
  for (size_t i = 0; i < list.size(); i++) {
    if (list[i].Name == name) return static_cast<int>(i);
  }
  return -1;
}

}  // namespace detail
}  // namespace engine
