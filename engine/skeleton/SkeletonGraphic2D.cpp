/*
 * Plays animations on numbered tracks and draws the skeleton as textured quads. Update advances
 * the track entries, has Pose work out bone frames and slot states from them, and only then tells
 * listeners; BuildMesh reads those frames and slots later. Pose starts from the rest placements
 * each time, so nothing adds up between updates. The data has to be there before a skin or an
 * animation is chosen, since both are looked up in it.
 */
#include "engine/skeleton/SkeletonGraphic2D.h"

#include <numbers>

namespace engine {

REGISTER(SkeletonGraphic2D);

// Turns the parent's axes by degrees, then scales each one. At Turn 90 the new X is the old Y and
// the new Y is the old X negated; the origin is placed along the unturned axes.
SkeletonGraphic2D::Frame SkeletonGraphic2D::Frame::Below(const Placement2D& place) const {
  float angle = place.Turn * std::numbers::pi_v<float> / 180, cos = std::cos(angle), sin = std::sin(angle);
  return {(X * cos + Y * sin) * place.Scale.x, (Y * cos - X * sin) * place.Scale.y, Point(place.At)};
}

void SkeletonGraphic2D::OnCreate() {
  // Frames mean that Initialize has already run, and going on would discard a skin and tracks
  // chosen since.
  if (!_data || !_frames.empty()) return;
  Initialize(_data);
  if (!_startSkin.empty()) SetSkin(_startSkin);
  if (!_startAnimation.empty()) Set(0, _startAnimation, true);
  Update(0);
}

void SkeletonGraphic2D::OnUpdate() {
  if (!Frozen && TimeScale != 0 && !_tracks.empty()) Update(Time::Delta());
}

void SkeletonGraphic2D::OnRemove() { ClearTracks(); }

void SkeletonGraphic2D::ClearTracks() {
  // The map is emptied first, so code that runs during the destruction finds no tracks.
  for (auto& [track, entry] : std::exchange(_tracks, {})) DestroyNow(entry);
}

void SkeletonGraphic2D::Initialize(const Ref<SkeletonData>& data) {
  ClearTracks();
  _data = data;
  _skin.reset();
  Pose();
}

void SkeletonGraphic2D::SetSkin(const std::string& name) {
  const Skin2D* skin = _data->FindSkin(name);
  if (!skin) throw std::invalid_argument("Skin not found: " + name);
  _skin = *skin;
  SetMeshDirty();
}

Ref<TrackEntry> SkeletonGraphic2D::Set(int track, const std::string& name, bool loop) {
  const Animation2D* animation = _data->FindAnimation(name);
  if (!animation) throw std::invalid_argument("Animation not found: " + name);
  // Reached only with a known name, so a failed lookup leaves the playing entry alone.
  DestroyNow(_tracks[track]);
  return _tracks[track] = new TrackEntry(_data, *animation, track, loop);
}

void SkeletonGraphic2D::SetEmpty(int track, float mix) {
  Ref<TrackEntry> entry = Current(track);
  if (!entry || mix <= 0) return Clear(track);
  // A mix of 0.5 takes away 2 per second; the entry plays on until Update finds its fade used up.
  entry->_fadeSpeed = 1 / mix;
}

Ref<TrackEntry> SkeletonGraphic2D::Current(int track) const {
  auto found = _tracks.find(track);
  return found == _tracks.end() ? nullptr : found->second;
}

void SkeletonGraphic2D::Clear(int track) {
  DestroyNow(Current(track));
  if (_tracks.erase(track)) Pose();
}

void SkeletonGraphic2D::Update(float seconds) {
  struct News {
    Ref<TrackEntry> Entry;
    std::vector<std::string> Events;
    bool IsCompletion;
  };
  std::vector<News> news;
  for (auto& [track, entry] : _tracks) {
    // A braced list is evaluated from left to right, so TakeCompletion sees the time that Advance
    // has set. With 0 seconds there is no news, only a new pose.
    if (entry && seconds != 0) news.push_back({entry, entry->Advance(seconds * TimeScale), entry->TakeCompletion()});
  }
  Pose();
  // Listeners may play something else, which ends the entry.
  for (const auto& [entry, events, isCompletion] : news) {
    for (const std::string& event : events) {
      if (entry) Subject(entry->_onEvent).Next(event);
    }
    if (entry && isCompletion) Subject(entry->_onComplete).Next();
    if (entry && isCompletion) _completed.Next(entry);
    // Clear changes the map of tracks, which is possible because this loop runs over the news.
    if (entry && entry->_fade <= 0) Clear(entry->Track());
  }
}

void SkeletonGraphic2D::Pose() {
  SetMeshDirty();
  _frames.clear();
  _slots.clear();
  if (!_data) return;
  std::vector<Placement2D> places;
  for (const SkeletonData::Bone& bone : _data->Bones) places.push_back(bone.Place);
  for (const SkeletonData::Slot& slot : _data->Slots) _slots.push_back({slot.Color, &slot.Attachment});
  // The map is ordered by number, so higher tracks blend over the result of lower ones.
  for (auto& [track, entry] : _tracks) {
    if (entry) Apply(*entry, places);
  }
  const Frame root{{FlipX ? -1.0f : 1.0f, 0}, {0, FlipY ? -1.0f : 1.0f}};
  for (size_t i = 0; i < places.size(); i++) {
    int parent = _data->Bones[i].Parent;
    // The parent's frame must already be in the list, so parents have to precede their children in
    // the data.
    _frames.push_back((parent < 0 ? root : _frames[parent]).Below(places[i]));
  }
}

void SkeletonGraphic2D::Apply(const TrackEntry& entry, std::vector<Placement2D>& places) {
  using enum Animation2D::Target;
  const float time = entry.PoseTime(), alpha = entry.Alpha * entry._fade;
  if (!(alpha > 0)) return;
  for (const Animation2D::Channel& channel : entry.Animation().Channels) {
    const int i = channel.Index;
    const Vec4 value = channel.ValueAt(time);
    if (channel.Kind == Attachment) {
      // A picture cannot be blended: any positive alpha switches it whole, and before the first
      // key the slot keeps what it had.
      if (time >= channel.Keys[0].Time) _slots[i].Attachment = &channel.KeyAt(time).Attachment;
    } else if (channel.Kind == Color) {
      _slots[i].Color = Lerp(_slots[i].Color, {value.x, value.y, value.z, value.w}, alpha);
    } else if (const Placement2D& rest = _data->Bones[i].Place; channel.Kind == Move) {
      // Keys are relative to the rest placement. With rest y 0, a key of 40 and alpha 0.25, a
      // place at y 0 goes to 10.
      places[i].At = Lerp(places[i].At, rest.At + Vec2{value.x, value.y}, alpha);
    } else if (channel.Kind == Turn) {
      places[i].Turn = Lerp(places[i].Turn, rest.Turn + value.x, alpha);
    } else {
      places[i].Scale = Lerp(places[i].Scale, {rest.Scale.x * value.x, rest.Scale.y * value.y}, alpha);
    }
  }
}

std::optional<SkeletonGraphic2D::Frame> SkeletonGraphic2D::FrameOf(std::string_view bone) const {
  int index = _data && !_frames.empty() ? _data->FindBone(bone) : -1;
  return index < 0 ? std::nullopt : std::optional(_frames[index]);
}

const Attachment2D* SkeletonGraphic2D::AttachmentOf(int slot) const {
  const Skin2D::Key key{slot, *_slots[slot].Attachment};
  // The skeleton's own skin comes first, so it can replace single pictures and leave the others to
  // the default one.
  for (const Skin2D* skin : {_skin ? &*_skin : nullptr, _data->FindSkin("default")}) {
    if (!skin) continue;
    if (auto found = skin->Attachments.find(key); found != skin->Attachments.end()) return &found->second;
  }
  return nullptr;
}

void SkeletonGraphic2D::BuildMesh(UiMesh& mesh) {
  if (!_data) return;
  for (int slot = 0; slot < static_cast<int>(_slots.size()); slot++) {
    const Attachment2D* attachment = AttachmentOf(slot);
    if (!attachment || !attachment->Sprite) continue;
    const Sprite& sprite = *attachment->Sprite;
    const Frame frame = _frames[_data->Slots[slot].Bone].Below(attachment->Place);
    const Vec2 size = sprite.Size(), pivot = sprite.Pivot();
    const size_t first = mesh.Vertices.size();
    mesh.Use(sprite.Texture());
    // The quad is laid out about the pivot: 80 by 80 with pivot 0.5 0.5 starts at -40 -40. The
    // loop below then moves only the vertices added here into the bone's frame.
    mesh.AddQuad({-pivot.x * size.x, -pivot.y * size.y, size.x, size.y}, sprite.Uv(),
                 PackColor(_slots[slot].Color * Color()));
    for (size_t i = first; i < mesh.Vertices.size(); i++) {
      mesh.Vertices[i].Position = frame.Point(mesh.Vertices[i].Position);
    }
  }
}

}  // namespace engine
