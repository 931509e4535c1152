#include "engine/layout/ObjectAttributes.h"

#include <algorithm>
#include <map>
#include <optional>
#include <pugixml.hpp>

#include "engine/layout/ValueText.h"
#include "engine/object/World.h"

namespace engine::detail {

namespace {

enum class Use { Any, Rectangle };

const std::map<std::string_view, Use> ownAttributes{
    {"name", Use::Any},        {"active", Use::Any},       {"layer", Use::Any},       {"tag", Use::Any},
    {"pos", Use::Any},         {"rot", Use::Any},          {"scale", Use::Any},       {"plain", Use::Any},
    {"here", Use::Any},        {"id", Use::Any},           {"key", Use::Any},         {"at", Use::Any},
    {"template", Use::Any},    {"enabled", Use::Any},      {"style", Use::Any},       {"into", Use::Any},
    {"rect", Use::Rectangle},  {"anchor", Use::Rectangle}, {"pivot", Use::Rectangle}, {"stretch", Use::Rectangle},
    {"left", Use::Rectangle},  {"right", Use::Rectangle},  {"top", Use::Rectangle},   {"bottom", Use::Rectangle},
    {"width", Use::Rectangle}, {"height", Use::Rectangle}};

// Along one axis: the distances to the sides of the parent that are given, and the length. Between two sides it
// stretches; without any it stays where it is.
void PlaceBetween(RectTransform& rect, float Vec2::*axis, std::optional<float> low, std::optional<float> high,
                  std::optional<float> length) {
  Vec2 min = rect.AnchorMin(), max = rect.AnchorMax(), position = rect.AnchoredPosition(), size = rect.Size();
  size.*axis = low && high ? -*low - *high : length.value_or(size.*axis);
  if (low || high) {
    float pivot = rect.Pivot().*axis;
    min.*axis = low ? 0 : 1;
    max.*axis = high ? 1 : 0;
    position.*axis = low ? *low + pivot * size.*axis : -*high - (1 - pivot) * size.*axis;
  }
  rect.SetAnchorMin(min);
  rect.SetAnchorMax(max);
  rect.SetAnchoredPosition(position);
  rect.SetSize(size);
}

}  // namespace

bool IsOwnAttribute(std::string_view name) { return ownAttributes.contains(name); }

bool HasRectangle(const pugi::xml_node& node) {
  for (auto& attribute : node.attributes()) {
    auto own = ownAttributes.find(attribute.name());
    if (own != ownAttributes.end() && own->second == Use::Rectangle) return true;
  }
  return false;
}

void PlaceObject(const pugi::xml_node& node, SceneObject& object,
                 const std::function<void(const std::string&)>& report) {
  auto numbers = [&](const char* name, size_t count) {
    auto attribute = node.attribute(name);
    std::vector<float> values = ParseNumbers(attribute.value());
    if (attribute && values.size() != count) report(std::string(name) + " takes " + std::to_string(count) + " numbers");
    if (values.size() != count) values.clear();
    return values;
  };
  if (auto name = node.attribute("name")) object.SetName(name.value());
  if (auto active = node.attribute("active")) object.SetActive(active.as_bool());
  if (auto tag = node.attribute("tag")) object.SetTag(tag.value());
  if (auto layer = node.attribute("layer")) {
    int number = LayerNumber(layer.value());
    object.SetLayer(number < 0 ? layer.as_int() : number);
  }
  Transform& transform = *object.TransformPointer();
  if (auto v = numbers("rot", 3); !v.empty()) transform.SetLocalEuler({v[0], v[1], v[2]});
  if (auto v = numbers("scale", 3); !v.empty()) transform.SetLocalScale({v[0], v[1], v[2]});
  if (RectTransform* rect = object.RectPointer()) {
    if (auto v = numbers("anchor", 4); !v.empty()) {
      rect->SetAnchorMin({v[0], v[1]});
      rect->SetAnchorMax({v[2], v[3]});
    }
    if (auto v = numbers("pivot", 2); !v.empty()) rect->SetPivot({v[0], v[1]});
    if (auto v = numbers("rect", 4); !v.empty()) {
      rect->SetAnchoredPosition({v[0], v[1]});
      rect->SetSize({v[2], v[3]});
    }
    if (auto v = numbers("stretch", 4); !v.empty()) {
      rect->SetAnchorMin({0, 0});
      rect->SetAnchorMax({1, 1});
      rect->SetOffsetMin({v[0], v[1]});
      rect->SetOffsetMax({-v[2], -v[3]});
    }
    auto number = [&](const char* name) {
      auto v = numbers(name, 1);
      return v.empty() ? std::nullopt : std::optional(v[0]);
    };
    PlaceBetween(*rect, &Vec2::x, number("left"), number("right"), number("width"));
    PlaceBetween(*rect, &Vec2::y, number("bottom"), number("top"), number("height"));
  }
  if (auto v = numbers("pos", 3); !v.empty()) transform.SetLocalPosition({v[0], v[1], v[2]});
}

}  // namespace engine::detail
