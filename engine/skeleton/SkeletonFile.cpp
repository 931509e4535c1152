#include <pugixml.hpp>
#include <sstream>

#include "engine/files/Files.h"
#include "engine/files/ParseError.h"
#include "engine/files/Resources.h"
#include "engine/math/Numbers.h"
#include "engine/skeleton/SkeletonData.h"

namespace engine {
namespace {

using Words = std::vector<std::string>;
using Target = Animation2D::Target;

constexpr float LargestSkeletonNumber = 1e5f;

const std::map<std::string, float (*)(float)> KeyCurves = {
    {"linear", [](float t) { return t; }},
    {"smooth", [](float t) { return t * t * (3 - 2 * t); }},
    {"in", [](float t) { return t * t; }},
    {"out", [](float t) { return t * (2 - t); }},
    {"back", [](float t) { return 1 + (t - 1) * (t - 1) * (2.7f * (t - 1) + 1.7f); }},
    {"step", [](float) { return 0.0f; }}};

const std::map<std::string, Target> ChannelTags = {{"Move", Target::Move},
                                                   {"Turn", Target::Turn},
                                                   {"Scale", Target::Scale},
                                                   {"Color", Target::Color},
                                                   {"Attachment", Target::Attachment}};

Words WordsOf(const std::string& text) {
  std::istringstream stream(text);
  return {std::istream_iterator<std::string>(stream), {}};
}

float NumberOf(const std::string& word) {
  std::optional<float> number = ParseFloat(word);
  if (!number || std::abs(*number) > LargestSkeletonNumber) throw ParseError("\"" + word + "\" is no usable number");
  return *number;
}

Vec2 PairOf(const Words& words) {
  if (words.size() != 2) throw ParseError("a place or scale has two numbers");
  return {NumberOf(words[0]), NumberOf(words[1])};
}

Color ColorOf(const std::string& word) {
  std::optional<Color> color = ParseColor(word);
  if (!color) throw ParseError("\"" + word + "\" is no colour");
  return *color;
}

template <class T>
int Named(const std::vector<T>& list, const pugi::xml_node& element, const char* attribute) {
  std::string name = element.attribute(attribute).value();
  int index = detail::IndexOfName(list, name);
  if (index < 0) throw ParseError(std::string("no ") + attribute + " \"" + name + "\" comes before its use");
  return index;
}

Placement2D ReadPlacement(const pugi::xml_node& element) {
  return {PairOf(WordsOf(element.attribute("at").as_string("0 0"))), NumberOf(element.attribute("turn").as_string("0")),
          PairOf(WordsOf(element.attribute("scale").as_string("1 1")))};
}

Animation2D::Key ReadKey(Target kind, const std::string& text) {
  size_t colon = text.find(':');
  if (colon == text.npos) throw ParseError("the key \"" + text + "\" has no time");
  Animation2D::Key key{.Time = NumberOf(text.substr(0, colon)), .Ease = KeyCurves.at("linear")};
  Words words = WordsOf(text.substr(colon + 1));
  if (words.size() > 1 && KeyCurves.contains(words.back())) {
    key.Ease = KeyCurves.at(words.back());
    words.pop_back();
  }
  if (kind == Target::Move || kind == Target::Scale) {
    Vec2 pair = PairOf(words);
    key.Value = {pair.x, pair.y, 0, 0};
    return key;
  }
  if (words.size() > 1) throw ParseError("the key \"" + text + "\" has too many values");
  words.resize(1);
  if (kind == Target::Turn) {
    key.Value.x = NumberOf(words[0]);
  } else if (kind == Target::Color) {
    Color color = ColorOf(words[0]);
    key.Value = {color.R, color.G, color.B, color.A};
  } else {
    key.Attachment = words[0];
  }
  return key;
}

Animation2D::Channel ReadChannel(const SkeletonData& data, const pugi::xml_node& element) {
  auto tag = ChannelTags.find(element.name());
  if (tag == ChannelTags.end()) throw ParseError(std::string("an animation has no ") + element.name());
  bool isOfSlot = tag->second == Target::Color || tag->second == Target::Attachment;
  Animation2D::Channel channel{tag->second,
                               isOfSlot ? Named(data.Slots, element, "slot") : Named(data.Bones, element, "bone")};
  std::istringstream keys(element.attribute("keys").value());
  for (std::string text; std::getline(keys, text, ';');) {
    Animation2D::Key key = ReadKey(channel.Kind, text);
    if (!channel.Keys.empty() && key.Time <= channel.Keys.back().Time) throw ParseError("keys are out of order");
    channel.Keys.push_back(std::move(key));
  }
  if (channel.Keys.empty()) throw ParseError(tag->first + " has no keys");
  return channel;
}

Animation2D ReadAnimation(const SkeletonData& data, const pugi::xml_node& element) {
  constexpr float shortest = 0.01f;
  Animation2D animation{element.attribute("name").value(), NumberOf(element.attribute("length").value())};
  if (animation.Length < shortest) throw ParseError("the animation " + animation.Name + " is too short");
  for (pugi::xml_node child : element.children()) {
    if (std::string_view(child.name()) == "Event") {
      animation.Events.push_back({NumberOf(child.attribute("time").value()), child.attribute("name").value()});
    } else {
      animation.Channels.push_back(ReadChannel(data, child));
    }
  }
  std::ranges::stable_sort(animation.Events, {}, &Animation2D::Event::Time);
  return animation;
}

Skin2D ReadSkin(const SkeletonData& data, const pugi::xml_node& element) {
  Skin2D skin{element.attribute("name").value()};
  for (pugi::xml_node picture : element.children("Picture")) {
    std::string path = picture.attribute("sprite").value();
    Ref<Sprite> sprite = Resources::Load<Sprite>(path);
    if (!sprite) throw ParseError("there is no sprite " + path);
    Skin2D::Key key{Named(data.Slots, picture, "slot"), picture.attribute("name").value()};
    skin.Attachments[key] = {sprite, ReadPlacement(picture)};
  }
  return skin;
}

void ReadSkeletonPart(SkeletonData& data, const pugi::xml_node& element) {
  std::string tag = element.name(), name = element.attribute("name").value();
  if (tag == "Bone") {
    data.Bones.push_back(
        {name, element.attribute("parent") ? Named(data.Bones, element, "parent") : -1, ReadPlacement(element)});
  } else if (tag == "Slot") {
    data.Slots.push_back({name, Named(data.Bones, element, "bone"), element.attribute("picture").value(),
                          ColorOf(element.attribute("color").as_string("#ffffff"))});
  } else if (tag == "Skin") {
    data.Skins.push_back(ReadSkin(data, element));
  } else if (tag == "Animation") {
    data.Animations.push_back(ReadAnimation(data, element));
  } else {
    throw ParseError("a skeleton has no " + tag);
  }
}

Ref<Asset> LoadSkeleton(const std::string& path, const std::string& file) {
  try {
    Ref<SkeletonData> data = SkeletonData::Read(ReadBytes(file).value_or(""));
    data->SetName(path.substr(path.rfind('/') + 1));
    return data;
  } catch (const ParseError& e) {
    Log::Error(path + ": " + e.what(), "skeleton");
    return {};
  }
}

const detail::LoaderEntry skeletonLoader = detail::RegisterLoader<SkeletonData>(".skeleton", LoadSkeleton);

}  // namespace

Ref<SkeletonData> SkeletonData::Read(const std::string& text) {
  pugi::xml_document document;
  pugi::xml_parse_result result = document.load_buffer(text.data(), text.size());
  if (!result) throw ParseError(result.description());
  if (!document.child("Skeleton")) throw ParseError("it is no skeleton");
  Ref<SkeletonData> data = new SkeletonData;
  for (pugi::xml_node element : document.child("Skeleton").children()) ReadSkeletonPart(*data, element);
  if (!data->FindSkin("default")) data->Skins.push_back({"default"});
  return data;
}

}  // namespace engine
