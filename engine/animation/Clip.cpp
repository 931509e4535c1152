#include "engine/animation/Clip.h"

#include <algorithm>
#include <cmath>
#include <pugixml.hpp>

#include "engine/files/Log.h"
#include "engine/layout/ValueText.h"

namespace engine {

void Clip::AddEvent(ClipEvent event) {
  auto place = std::upper_bound(_events.begin(), _events.end(), event.Time,
                                [](float time, const ClipEvent& other) { return time < other.Time; });
  _events.insert(place, std::move(event));
}

void Clip::GatherEvents(float from, float to, bool withStart, bool isLoop, std::vector<ClipEvent>& events) const {
  auto passes = [&](float at) {
    if (withStart && at == from) return true;
    return to >= from ? at > from && at <= to : at < from && at >= to;
  };
  bool hasLaps = isLoop && _length > 0;
  float lap = hasLaps ? std::floor(std::min(from, to) / _length) * _length : 0;
  for (float start = lap; start <= std::max(from, to); start += _length) {
    for (auto& event : _events) {
      if (passes(event.Time + start)) events.push_back(event);
    }
    if (!hasLaps) break;
  }
}

const ClipResource& ClipTrack::ResourceAt(float time) const {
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
    std::vector<float> time = detail::ParseNumbers(entry.substr(0, blank));
    if (time.size() == 1 && blank != entry.npos) keys.push_back({time[0], entry.substr(blank + 1)});
  }
  return keys;
}

Ref<Asset> LoadClip(const std::string& path, const std::string& file) {
  auto refuse = [&](const std::string& why) {
    Log::Error(file + ": " + why, "clip");
    return Ref<Asset>();
  };
  pugi::xml_document document;
  if (auto result = document.load_file(file.c_str()); !result) return refuse(result.description());
  pugi::xml_node root = document.child("Clip");
  if (!root) return refuse("no <Clip>");
  Ref<Clip> clip = new Clip();
  clip->SetName(path.substr(path.rfind('/') + 1));
  clip->SetLength(root.attribute("Length").as_float());
  std::string wrap = root.attribute("Wrap").as_string("Once");
  if (!ParseEnum<WrapMode>(wrap)) return refuse("unknown Wrap " + wrap);
  clip->SetWrap(*ParseEnum<WrapMode>(wrap));
  for (auto& node : root.children("Track")) {
    ClipTrack track{node.attribute("path").value(), node.attribute("field").value(), {}, {}};
    std::string keys = node.attribute("keys").value();
    if (!detail::ParseValue(TypeOf<Curve>(), &track.Values, keys)) track.Resources = ReadResources(keys);
    if (track.Field.empty() || (track.Values.Keys().empty() && track.Resources.empty())) {
      Log::Error(file + ": a track without field or keys: " + keys, "clip");
      continue;
    }
    clip->AddTrack(std::move(track));
  }
  for (auto& node : root.children("Event")) {
    clip->AddEvent(
        {node.attribute("time").as_float(), node.attribute("method").value(), node.attribute("text").value()});
  }
  return clip;
}

const detail::LoaderEntry loader = detail::RegisterLoader<Clip>(".xml", LoadClip);

}  // namespace
}  // namespace engine
