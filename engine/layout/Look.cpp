#include "engine/layout/Look.h"

#include <map>
#include <pugixml.hpp>

#include "engine/app/Frame.h"
#include "engine/files/AssetPlace.h"
#include "engine/files/Files.h"
#include "engine/layout/LayoutFile.h"
#include "engine/layout/ValueText.h"

namespace engine {

namespace {

struct Look {
  std::map<std::string, Color, std::less<>> Colors;
  std::map<std::string, detail::Style, std::less<>> Styles;
};

std::optional<Look> keptLook;
const detail::Module looks(
    detail::Module::Look, [](const AppOptions&) { keptLook.reset(); }, [] { keptLook.reset(); });
const detail::ColorFinder lookColors(FindColor);

const Look& CurrentLook() {
  if (!keptLook) {
    detail::AssetPlaceScope content({});  // layouts in bundles wear the game's look
    detail::ParseLook(ReadBytes(detail::ContentFile("Resources/look.xml")).value_or("<Look/>"));
  }
  return *keptLook;
}

}  // namespace

std::optional<Color> FindColor(std::string_view text) {
  auto named = CurrentLook().Colors.find(text);
  return named == CurrentLook().Colors.end() ? ParseColor(text) : named->second;
}

const detail::Style* detail::FindStyle(std::string_view name) {
  auto found = CurrentLook().Styles.find(name);
  return found == CurrentLook().Styles.end() ? nullptr : &found->second;
}

void detail::ParseLook(const std::string& xml) {
  Look& look = keptLook.emplace();
  pugi::xml_document document;
  if (auto result = document.load_string(xml.c_str()); !result) {
    return ReportProblem("look", xml, result.offset, result.description());
  }
  for (auto& node : document.child("Look").children("Color")) {
    std::string_view name = node.attribute("name").value();
    if (name.starts_with('#')) {
      ReportProblem("look", xml, node.offset_debug(), "a colour code means itself and is no name");
    } else if (auto color = ParseColor(node.attribute("value").value())) {
      look.Colors[std::string(name)] = *color;
    } else {
      ReportProblem("look", xml, node.offset_debug(), "the value is no colour");
    }
  }
  for (auto& node : document.child("Look").children("Style")) {
    Style& style = look.Styles[node.attribute("name").value()];
    for (auto& field : node.attributes()) {
      if (std::string_view(field.name()) != "name") style.emplace_back(field.name(), field.value());
    }
  }
}

}  // namespace engine
