#pragma once
#include <optional>

#include "engine/skeleton/TrackEntry.h"
#include "engine/ui/Graphic.h"

namespace engine {

// Plays and shows a skeleton about the pivot of its rectangle.
class SkeletonGraphic2D : public Graphic {
public:
  // Where the axes and the origin of a bone lie in the rectangle.
  struct Frame {
    Vec2 Point(Vec2 local) const { return Origin + X * local.x + Y * local.y; }
    Frame Below(const Placement2D& place) const;

    Vec2 X{1, 0}, Y{0, 1}, Origin;
  };

  const Ref<SkeletonData>& Data() const { return _data; }
  // Begins anew, without a skin and with empty tracks.
  void Initialize(const Ref<SkeletonData>& data);
  // Each frame by itself unless frozen; 0 shows the present state.
  void Update(float seconds);

  // The skeleton's own copy; after changing it call ResetSlots.
  std::optional<Skin2D>& Skin() { return _skin; }
  // Throws std::invalid_argument for an unknown name, as Set does.
  void SetSkin(const std::string& name);
  void ResetSlots() { Update(0); }

  Ref<TrackEntry> Set(int track, const std::string& animation, bool loop);
  // What the track plays fades out within these seconds.
  void SetEmpty(int track, float mix);
  Ref<TrackEntry> Current(int track) const;
  void Clear(int track);
  Stream<Ref<TrackEntry>> Completed() const { return _completed; }

  // None for an unknown name.
  std::optional<Frame> FrameOf(std::string_view bone) const;

  float TimeScale = 1;
  bool Frozen = false;
  bool FlipX = false, FlipY = false;

  void OnCreate() override;
  void OnUpdate() override;
  void OnRemove() override;
  void BuildMesh(UiMesh& mesh) override;
  FIELDS_ON(Graphic, AS(Data, _data), AS(StartSkin, _startSkin), AS(StartAnimation, _startAnimation), TimeScale, Frozen,
            FlipX, FlipY)

private:
  struct SlotPose {
    engine::Color Color;
    const std::string* Attachment;
  };

  void Pose();
  void Apply(const TrackEntry& entry, std::vector<Placement2D>& places);
  const Attachment2D* AttachmentOf(int slot) const;
  void ClearTracks();

  Ref<SkeletonData> _data;
  std::string _startSkin, _startAnimation;  // from a layout; the animation loops
  std::optional<Skin2D> _skin;
  std::map<int, Ref<TrackEntry>> _tracks;
  std::vector<Frame> _frames;  // of the bones
  std::vector<SlotPose> _slots;
  Subject<Ref<TrackEntry>> _completed;
};

}  // namespace engine
