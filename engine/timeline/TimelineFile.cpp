/*
 * Turns the XML text of a timeline into tracks and clips and registers the loader that does so.
 * The loader looks at the root tag, reads the file and hands its text to a Reader made for that
 * one text. The Reader goes from tracks down to clips and takes the attributes of the format out
 * of a node before the rest are filled in as fields. A fault in an element is reported and clears
 * a shared flag while reading goes on; the flag decides at the end whether the timeline is
 * returned.
 */
#include <cmath>
#include <pugixml.hpp>

#include "engine/files/Files.h"
#include "engine/layout/LayoutFile.h"
#include "engine/layout/ValueText.h"
#include "engine/timeline/Timeline.h"

namespace engine {

namespace {

constexpr size_t clipLimit = 10000;
// One day, 86400 seconds, for each written time; a computed end may reach twice that.
constexpr double timeLimit = 24 * 60 * 60;

class Reader {
public:
  Reader(std::string path, const std::string& text) : _path(std::move(path)), _text(text) {}

  Ref<Timeline> Read() {
    pugi::xml_document document;
    if (auto result = document.load_buffer(_text.data(), _text.size()); !result) {
      detail::ReportProblem(_path, _text, result.offset, result.description());
      return {};
    }
    if (!document.child("Timeline")) return {};
    Ref<Timeline> timeline = new Timeline();
    timeline->SetName(_path.substr(_path.rfind('/') + 1));
    for (pugi::xml_node node : document.child("Timeline").children()) {
      if (node.type() != pugi::node_element) continue;
      if (auto track = Make<Track>(node)) {
        std::string stream = Take(node, "stream");
        timeline->AddOutput(stream, track);
        ReadTrack(node, *track);
      }
    }
    return _isSound ? timeline : Ref<Timeline>();
  }

private:
  void Problem(const pugi::xml_node& node, const std::string& problem) {
    detail::ReportProblem(_path, _text, node.offset_debug(), problem);
    _isSound = false;
  }

  template <class T>
  Ref<T> Make(const pugi::xml_node& node) {
    // IsAsset is asked before Create, so a component's name makes no object here.
    const ClassInfo* type = FindClass(node.name());
    Ref<Object> made = type && type->IsAsset ? type->Create() : nullptr;
    Ref<T> part = As<T>(made);
    if (!part) Problem(node, std::string(node.name()) + " is no " + SimpleName<T>());
    return part;
  }

  // What belongs to the format is taken out, the rest are fields.
  static std::string Take(pugi::xml_node& node, const char* name) {
    // Copied before the removal, as the text belongs to the document.
    std::string value = node.attribute(name).value();
    node.remove_attribute(name);
    return value;
  }

  // An absent or empty attribute gives the missing value, a bad one nothing. A NaN fails both
  // comparisons and is refused like -1.
  std::optional<double> TakeTime(pugi::xml_node& node, const char* name, double missing) {
    std::string text = Take(node, name);
    if (text.empty()) return missing;
    double seconds = 0;
    if (detail::ParseValue(TypeOf<double>(), &seconds, text) && seconds >= 0 && seconds <= timeLimit) return seconds;
    Problem(node, std::string(name) + " takes no \"" + text + "\"");
    return {};
  }

  void ReadTrack(pugi::xml_node& node, Track& track) {
    std::string muted = Take(node, "muted");
    bool isMuted = false;
    if (!muted.empty() && !detail::ParseValue(TypeOf<bool>(), &isMuted, muted)) {
      Problem(node, "muted takes no \"" + muted + "\"");
    }
    track.SetMuted(isMuted);
    for (pugi::xml_node child : node.children()) {
      std::string_view tag = child.name();
      if (child.type() == pugi::node_element && tag != "Record" && tag != "Value") ReadClip(child, track);
    }
    // Comes when stream and muted are gone; left in, they would count as fields of the track.
    _isSound &= detail::FillAsset(_path, _text, node, track);
  }

  void ReadClip(pugi::xml_node& node, Track& track) {
    if (_clipCount == clipLimit) return Problem(node, "more than " + std::to_string(clipLimit) + " clips");
    Ref<ClipAsset> asset = Make<ClipAsset>(node);
    if (!asset) return;
    // NAN marks an absent end; a written nan can't pass TakeTime.
    auto start = TakeTime(node, "start", 0), end = TakeTime(node, "end", NAN), blend = TakeTime(node, "blendIn", 0);
    // Comes before NaturalDuration, which may depend on the fields.
    _isSound &= detail::FillAsset(_path, _text, node, *asset);
    if (!start || !end || !blend) return;
    if (std::isnan(*end)) end = *start + asset->NaturalDuration();
    // Negated so that a NaN end is refused too; the limit stops an unbounded one. Start 1 and
    // natural duration 2.5 give 3.5.
    if (!(*end >= *start) || *end > 2 * timeLimit) return Problem(node, "the clip has no end after its start");
    TimelineClip clip;
    clip.SetDisplayName(node.attribute("name").value());
    clip.SetStart(*start);
    clip.SetEnd(*end);
    clip.SetBlendIn(*blend);
    clip.SetAsset(asset);
    track.Clips().push_back(std::move(clip));
    _clipCount++;
  }

  std::string _path;
  // The caller's text must outlive the Reader.
  const std::string& _text;
  size_t _clipCount = 0;
  bool _isSound = true;
};

Ref<Asset> LoadTimeline(const std::string& path, const std::string& file) {
  // One that is cut off within its first tag is told too.
  if (!std::string_view("Timeline").starts_with(detail::RootTag(file))) return {};
  // An unreadable file becomes empty text, which the parser reports as a fault.
  std::string text = ReadText(file).value_or("");
  return detail::ReadTimeline(path, text);
}

const detail::LoaderEntry timelineFileLoader = detail::RegisterLoader<Timeline>(".xml", LoadTimeline);

}  // namespace

Ref<Timeline> detail::ReadTimeline(const std::string& path, const std::string& text) {
  return Reader(path, text).Read();
}

}  // namespace engine
