#include "tools/content/Atlas.h"

#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <algorithm>
#include <tuple>

namespace content {

std::vector<int> Arrange(std::vector<AtlasSprite>& sprites) {
  auto folder = [](const AtlasSprite& sprite) {
    std::string_view first = std::string_view(sprite.Name).substr(0, sprite.Name.find('/'));
    return first == "ui" || first == "icon" ? std::string_view() : first;
  };
  std::sort(sprites.begin(), sprites.end(), [&](const AtlasSprite& a, const AtlasSprite& b) {
    return std::tuple(folder(a), -a.Height, std::string_view(a.Name)) <
           std::tuple(folder(b), -b.Height, std::string_view(b.Name));
  });

  // Row by row: sorted by height, a row wastes little.
  std::vector<int> heights;
  int x = 0, y = 0, rowHeight = 0;
  const AtlasSprite* last = nullptr;
  for (AtlasSprite& sprite : sprites) {
    int width = sprite.Width + 2 * Padding, height = sprite.Height + 2 * Padding;
    if (x + width > PageSize || height > rowHeight) {
      y += rowHeight;
      x = 0;
      rowHeight = height;
    }
    if (!last || folder(*last) != folder(sprite) || y + height > PageSize) {
      heights.push_back(0);
      x = y = 0;
      rowHeight = height;
    }
    last = &sprite;
    sprite.Page = static_cast<int>(heights.size()) - 1;
    sprite.X = x + Padding;
    sprite.Y = y + Padding;
    x += width;
    heights.back() = std::max(heights.back(), y + height);
  }
  return heights;
}

std::string Table(const std::vector<AtlasSprite>& sprites, size_t pageCount) {
  rapidjson::StringBuffer text;
  rapidjson::Writer writer(text);
  writer.StartObject();
  writer.Key("Pages");
  writer.StartArray();
  for (size_t i = 0; i < pageCount; i++) writer.String(("page" + std::to_string(i) + ".png").c_str());
  writer.EndArray();
  writer.Key("Sprites");
  writer.StartArray();
  for (const AtlasSprite& sprite : sprites) {
    writer.StartObject();
    writer.Key("Name");
    writer.String(sprite.Name.c_str());
    for (auto [name, value] : {std::pair("Page", sprite.Page),
                               {"X", sprite.X},
                               {"Y", sprite.Y},
                               {"Width", sprite.Width},
                               {"Height", sprite.Height}}) {
      writer.Key(name);
      writer.Int(value);
    }
    writer.Key("Scale");
    writer.Double(sprite.Scale);
    writer.Key("Border");
    writer.StartArray();
    for (float side : sprite.Border) writer.Double(side);
    writer.EndArray();
    writer.Key("Pivot");
    writer.StartArray();
    for (float side : sprite.Pivot) writer.Double(side);
    writer.EndArray();
    writer.EndObject();
  }
  writer.EndArray();
  writer.EndObject();
  return text.GetString();
}

}  // namespace content
