#pragma once
#include <string>
#include <vector>

#include "engine/animation/MotionFile.h"
#include "engine/files/AssetPlace.h"
#include "engine/files/Resources.h"
#include "engine/math/Curve.h"

namespace engine {

enum class WrapMode { Once, Loop, ClampForever };
ENUM_NAMES(WrapMode, Once, Loop, ClampForever)

struct ClipEvent {
  float Time = 0;
  std::string Method;
  std::string Text;
};

// An asset that a field refers to from that time on.
struct ClipResource {
  float Time = 0;
  std::string Path;
  detail::AssetPlace Place = detail::AssetPlace::Current();  // the clip's own
  mutable Ref<Asset> Found;                                  // when it was first shown
};

// One value over time. Numbers follow the curve; whole references, such as a sprite, change at their keys.
struct ClipTrack {
  std::string Path;   // from the player's object, child by child; "" = itself
  std::string Field;  // "AnchoredPosition.y", "Color.a", "LocalEuler.z", "Image.Sprite", "Shapes[0]"; "active" = the
                      // object's flag
  Curve Values;
  std::vector<ClipResource> Resources;

  // What a track with references shows then.
  const ClipResource& ResourceAt(float time) const;
};

// Shared by all who play it. One with tracks and events is written as XML; the motion of a body is a binary file.
class Clip : public Asset {
public:
  float Length() const { return _length; }
  void SetLength(float length) { _length = length; }
  WrapMode Wrap() const { return _wrap; }
  void SetWrap(WrapMode wrap) { _wrap = wrap; }
  const std::vector<ClipEvent>& Events() const { return _events; }
  const std::vector<ClipTrack>& Tracks() const { return _tracks; }
  void AddTrack(ClipTrack track) { _tracks.push_back(std::move(track)); }
  const std::vector<MotionBone>& Bones() const { return _bones; }
  void AddBone(MotionBone bone) { _bones.push_back(std::move(bone)); }
  // Events stay in the order of time.
  void AddEvent(ClipEvent event);
  // Appends what a step between two times passes, in either direction; `withStart`: those at `from` too.
  void GatherEvents(float from, float to, bool withStart, bool isLoop, std::vector<ClipEvent>& events) const;

private:
  float _length = 0;
  WrapMode _wrap = WrapMode::Once;
  std::vector<ClipEvent> _events;
  std::vector<ClipTrack> _tracks;
  std::vector<MotionBone> _bones;
};

}  // namespace engine
