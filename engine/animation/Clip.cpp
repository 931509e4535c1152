/*
 * Loads clips from binary motion files or XML and answers what a clip does at a time or between
 * two times. LoadClip picks the reader by the file's ending; the readers throw ParseError on bad
 * input, which LoadClip logs and turns into an empty reference. Players then ask GatherEvents for
 * the events of a step and ResourceAt for the reference to show.
 */
#include "engine/animation/Clip.h"

#include <algorithm>
#include <cmath>
#include <pugixml.hpp>

#include "engine/files/Files.h"
#include "engine/files/Log.h"
#include "engine/files/ParseError.h"
#include "engine/layout/ValueText.h"
#include "engine/math/Numbers.h"

namespace engine {

void Clip::AddEvent(ClipEvent event) {
  // The upper bound keeps events of the same time in the order in which they were added.
  auto place = std::upper_bound(_events.begin(), _events.end(), event.Time,
                                [](float time, const ClipEvent& other) { return time < other.Time; });
  _events.insert(place, std::move(event));
}

void Clip::GatherEvents(float from, float to, bool withStart, bool isLoop, std::vector<ClipEvent>& events) const {
  auto passes = [&](float at) {
    if (withStart && at == from) return true;
    // The start is left out and the end counts, so two steps that meet at an event call it once.
    return to >= from ? at > from && at <= to : at < from && at >= to;
  };
  bool hasLaps = isLoop && _length > 0;
  constexpr int mostLaps = 1000;  // a loop may be too short to move the time on at all
  // Begins with the lap that holds the lower time. With length 1, a step from 0.75 to 2.25 tries
  // an event at 0.5 as 0.5, 1.5 and 2.5, and only 1.5 is passed.
  float start = hasLaps ? std::floor(std::min(from, to) / _length) * _length : 0;
  for (int lap = 0; lap < mostLaps && start <= std::max(from, to); lap++, start += _length) {
    for (auto& event : _events) {
      if (passes(event.Time + start)) events.push_back(event);
    }
    if (!hasLaps) break;
  }
}

const ClipResource& ClipTrack::ResourceAt(float time) const {
  // Before the first key the first resource is shown already. The list must not be empty.
  const ClipResource* shown = &Resources.front();
  for (auto& resource : Resources) {
    if (resource.Time <= time) shown = &resource;
  }
  return *shown;
}

namespace {

// "time path; …"
std::vector<ClipResource> ReadResources(std::string_view text) {
  std::vector<ClipResource> keys;
  while (!text.empty()) {
    size_t end = std::min(text.find(';'), text.size());
    std::string entry(text.substr(0, end));
    text.remove_prefix(std::min(end + 1, text.size()));
    entry.erase(0, entry.find_first_not_of(' '));
    size_t blank = entry.find(' ');
    // From "0 ui/a; 0.5 ui/b" come two keys. The first blank ends the time, so a path may hold
    // blanks itself. An entry without a single number and a path is passed over.
    std::vector<float> time = detail::ParseNumbers(entry.substr(0, blank));
    // The key's Place gets its default here, while the clip is being read; the path is later
    // loaded from that place.
    if (time.size() == 1 && blank != entry.npos) keys.push_back({time[0], entry.substr(blank + 1)});
  }
  return keys;
}

void ReadMotionClip(Clip& clip, const std::string& bytes) {
  constexpr WrapMode wraps[] = {WrapMode::Once, WrapMode::Loop, WrapMode::ClampForever};  // by ending
  MotionData motion = ReadMotion(bytes);
  clip.SetLength(motion.Length);
  clip.SetWrap(wraps[static_cast<int>(motion.End)]);
  for (MotionBone& bone : motion.Bones) clip.AddBone(std::move(bone));
}

float ReadSeconds(const pugi::xml_node& node, const char* name) {
  // A missing attribute counts as 0.
  std::optional<float> seconds = ParseFloat(node.attribute(name).as_string("0"));
  if (!seconds || !std::isfinite(*seconds) || *seconds < 0) throw ParseError(std::string(name) + " is no time");
  return *seconds;
}

ClipTrack ReadTrack(const pugi::xml_node& node) {
  ClipTrack track{node.attribute("path").value(), node.attribute("field").value(), {}, {}};
  std::string keys = node.attribute("keys").value();
  // Keys that do not read as a curve are taken for references.
  if (!detail::ParseValue(TypeOf<Curve>(), &track.Values, keys)) track.Resources = ReadResources(keys);
  if (track.Field.empty() || (track.Values.Keys().empty() && track.Resources.empty())) {
    throw ParseError("a track without field or keys: " + keys);
  }
  for (const Curve::Key& key : track.Values.Keys()) {
    // One such key would spoil every value that it is blended with.
    if (!std::isfinite(key.Time) || !std::isfinite(key.Value)) throw ParseError("a key that is no number: " + keys);
  }
  return track;
}

void ReadWrittenClip(Clip& clip, const std::string& text) {
  pugi::xml_document document;
  if (auto result = document.load_buffer(text.data(), text.size()); !result) throw ParseError(result.description());
  pugi::xml_node root = document.child("Clip");
  if (!root) throw ParseError("no <Clip>");
  clip.SetLength(ReadSeconds(root, "Length"));
  std::string wrap = root.attribute("Wrap").as_string("Once");
  if (!ParseEnum<WrapMode>(wrap)) throw ParseError("unknown Wrap " + wrap);
  clip.SetWrap(*ParseEnum<WrapMode>(wrap));
  for (auto& node : root.children("Track")) clip.AddTrack(ReadTrack(node));
  for (auto& node : root.children("Event")) {
    clip.AddEvent({ReadSeconds(node, "time"), node.attribute("method").value(), node.attribute("text").value()});
  }
}

Ref<Asset> LoadClip(const std::string& path, const std::string& file) {
  Ref<Clip> clip = new Clip();
  // The name is the last part of the path, "open" for "ui/open". A player uses it as the tag when
  // none is given.
  clip->SetName(path.substr(path.rfind('/') + 1));
  try {
    (file.ends_with(".motion") ? ReadMotionClip : ReadWrittenClip)(*clip, ReadBytes(file).value_or(""));
  } catch (const ParseError& e) {
    Log::Error(file + ": " + e.what(), "clip");
    return {};
  }
  return clip;
}

const detail::LoaderEntry clipLoader = detail::RegisterLoader<Clip>(".motion;.xml", LoadClip);

}  // namespace
}  // namespace engine
