/*
 * Builds the two kinds of print, each a recipe and a function that is run later. The recipe has to
 * hold whatever shapes the result besides the photos, because the cache finds a print by it. Both
 * kinds let PrepareSprite create the folder and the settings before the picture is written beside
 * them.
 */
#include "tools/pictures/Prints.h"

#include "engine/math/Numbers.h"
#include "tools/content/Svg.h"
#include "tools/content/WriteFile.h"

namespace fs = std::filesystem;

namespace pictures {

// Writes its settings and gives the place for its picture.
static fs::path PrepareSprite(const fs::path& sprite, float scale) {
  fs::create_directories(sprite.parent_path());
  content::WriteFile(sprite.string() + ".xml", "<Sprite Scale=\"" + engine::ToText(scale) + "\"/>\n");
  return sprite.string() + ".png";
}

Print PlainPrint(const std::string& sprite, const std::string& shot, float scale) {
  // Captured by value: the function outlives the arguments of this call.
  return {sprite + ' ' + engine::ToText(scale) + ' ' + shot, [=](const fs::path& photos, const fs::path& folder) {
            // A link takes no space for a second copy, and the print keeps its picture even when
            // the photos are removed. It needs both folders on one file system.
            fs::create_hard_link(photos / (shot + ".png"), PrepareSprite(folder / sprite, scale));
          }};
}

Print DrawnPrint(const std::string& sprite, const std::string& svg, float scale) {
  return {sprite + ' ' + engine::ToText(scale) + ' ' + svg, [=](const fs::path& photos, const fs::path& folder) {
            auto find = [&](const std::string& shot) {
              fs::path file = photos / (shot + ".png");
              return fs::exists(file) ? file : fs::path();
            };
            content::DrawSvg(content::WithPictures(svg, find), scale, PrepareSprite(folder / sprite, scale));
          }};
}

}  // namespace pictures
