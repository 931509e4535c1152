/*
 * Places sprites on atlas pages and writes the resulting table as JSON. Arrange sorts the sprites
 * in place, so the caller's vector has a new order afterwards, and fills in Page, X and Y; Table
 * then needs those same sprites and the number of pages.
 */
#include "tools/content/Atlas.h"

#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <algorithm>
#include <tuple>

namespace content {

std::vector<AtlasPage> Arrange(std::vector<AtlasSprite>& sprites) {
  // Sprites of the start sort first, because false comes before true; "ui" and "icon" share the
  // empty name, which sorts before every other folder. A name without a slash counts as a folder
  // of its own.
  auto group = [](const AtlasSprite& sprite) {
    std::string_view folder = std::string_view(sprite.Name).substr(0, sprite.Name.find('/'));
    return std::pair(!sprite.IsFirst, sprite.IsFirst || folder == "ui" || folder == "icon" ? "" : folder);
  };
  // The name decides between equal heights, so that the same sprites always get the same places.
  std::sort(sprites.begin(), sprites.end(), [&](const AtlasSprite& a, const AtlasSprite& b) {
    return std::tuple(group(a), -a.Height, std::string_view(a.Name)) <
           std::tuple(group(b), -b.Height, std::string_view(b.Name));
  });

  // Row by row, and in a row column by column: sorted by height, both waste little.
  std::vector<AtlasPage> pages;
  int row = 0, rowHeight = 0, x = 0, y = 0, columnWidth = 0;
  const AtlasSprite* last = nullptr;
  for (AtlasSprite& sprite : sprites) {
    int width = sprite.Width + 2 * Padding, height = sprite.Height + 2 * Padding;
    // The first sprite of a row is its tallest and sets its height. With sizes of 50×100, 50×40
    // and 50×40, the padded heights are 104, 44 and 44: the second starts a new column at x = 54,
    // and the third fits below it, since 44 + 44 is not more than 104.
    if (width > columnWidth || y + height > row + rowHeight) {
      x += columnWidth;
      columnWidth = width;
      if (x + width > (sprite.IsFirst ? FirstPageSize : PageSize)) {
        row += rowHeight;
        rowHeight = height;
        x = 0;
      }
      y = row;
    }
    // A new page undoes whatever row or column was chosen above and puts the sprite in the corner.
    if (!last || group(*last) != group(sprite) || y + height > PageSize) {
      pages.emplace_back();
      x = y = row = 0;
      rowHeight = height;
      columnWidth = width;
    }
    last = &sprite;
    sprite.Page = static_cast<int>(pages.size()) - 1;
    sprite.X = x + Padding;
    sprite.Y = y + Padding;
    y += height;
    // A page grows only as far as its sprites reach, so the last one of a group can be small.
    pages.back().Width = std::max(pages.back().Width, x + width);
    pages.back().Height = std::max(pages.back().Height, y);
  }
  return pages;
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
