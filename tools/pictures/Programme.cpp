/*
 * Turns rows of tables into orders, each a sitting with its shots and the prints made from them.
 * The constructor reads the tables and sends every row of the characters, enemies, cards and
 * stamps through the method for its kind. These look up the pose, let Posed describe a dressed
 * character, and let Drawing fill in the SVG texts. The names of shots tie the parts together: a
 * print refers to a photo by the name that the sitting gave it.
 */
#include "tools/pictures/Programme.h"

#include "game/core/StringExtensions.h"
#include "tools/content/ReadFile.h"
#include "tools/content/Svg.h"
#include "tools/pictures/FaceSkeleton.h"
#include "tools/pictures/Prints.h"

namespace fs = std::filesystem;

namespace pictures {
namespace {

constexpr const char* WorldTables = "Server/World/core";
constexpr const char* UsualRarity = "R";  // the dress by which everybody knows her

// The two numbers after the size stand where OrderEnemy puts the columns Span and HeadAt.
Shot WholeShot(const std::string& expression) { return {"whole", 720, 960, 1.8f, 0, expression}; }
Shot FaceShot(const std::string& expression) { return {"face", 192, 192, 0.76f, 0.46f, expression}; }

}  // namespace

Programme::Programme(const fs::path& content)
    : _folder(content / "Pictures"),
      _sharedParts(content::DefinitionsOf(content::ReadFile(content / "look.svg"))),
      _characters(content / WorldTables / "characters.csv"),
      _rarities(content / WorldTables / "rarities.csv"),
      _elements(_folder / "elements.csv"),
      _cardPoses(_folder / "cards.csv"),
      _characterPoses(_folder / "characters.csv"),
      _enemyPoses(_folder / "enemies.csv") {
  // Each row is tried on its own: an exception becomes a fault, the order is not added, and the
  // next row follows.
  auto orderAll = [this](const Table& table, Order (Programme::*order)(const Row&) const) {
    for (const Row& row : table.Rows()) {
      try {
        _orders.push_back((this->*order)(row));
      } catch (const std::exception& e) {
        _faults.push_back(e.what());
      }
    }
  };
  orderAll(_characters, &Programme::OrderCharacter);  // the longest sittings first
  orderAll(Table(content / WorldTables / "enemies.csv"), &Programme::OrderEnemy);
  orderAll(Table(content / WorldTables / "cards.csv"), &Programme::OrderCard);
  orderAll(Table(_folder / "stamps.csv"), &Programme::OrderStamp);
}

// Three shots serve five prints. The Id of the card finds its pose and ends the name of each
// picture, while dress and motion depend on character and rarity.
Order Programme::OrderCard(const Row& card) const {
  const std::string &id = card["Id"], thumbnail = "ui--mouko--card_101--" + id;
  const Row &pose = _cardPoses.Find(id), &character = _characters.Find(card["Character"]);
  Order order{pose.Place, Posed(character, card["Rarity"], pose)};
  const std::string& expression = pose["Expression"];
  // The bust of 252 by 336 is printed at scale 3 and so covers 84 by 112 units; the face covers 64
  // by 64.
  order.Sitting.Shots = {WholeShot(expression), {"bust", 252, 336, 1.02f, 0.43f, expression}, FaceShot(expression)};
  // The backdrop gets its gaps filled from the row of the element, whereas the drawing for the
  // shop below gets the row of the card.
  const std::string art = Drawing("backdrops/" + pose["Backdrop"], _elements.Find(character["Element"]));
  // The small thumbnail has a bundle of its own, but the picture in it bears the name of the large
  // one.
  order.Prints = {PlainPrint(thumbnail, "bust", 3), PlainPrint(thumbnail + "--small/" + thumbnail, "face", 3),
                  DrawnPrint("ui--card--art--" + id, art, 2), PlainPrint("ui--card--cutout--" + id, "whole", 2),
                  DrawnPrint("ui--shop--dress--" + id, Drawing("shop_dress", card), 2)};
  return order;
}

// The pose is found by Id, but the pictures are named by the place of the row in the table or by
// UnifiedName, as the game asks for them.
Order Programme::OrderCharacter(const Row& character) const {
  const std::string &name = character["UnifiedName"], kind = std::to_string(_characters.NumberOf(character));
  const Row& pose = _characterPoses.Find(character["Id"]);
  Order order{pose.Place, Posed(character, UsualRarity, pose)};
  const std::string& expression = pose["Expression"];
  order.Sitting.Shots = {WholeShot(expression), {"bust", 320, 320, 0.98f, 0.5f, expression}, FaceShot(expression)};
  order.Prints = {PlainPrint("ui--character--standing--" + kind, "whole", 2),
                  PlainPrint("ui--character--chara_list--" + kind + "_kizuna", "bust", 2),
                  DrawnPrint("ui--user_icon--" + name, Drawing("user_icon", _elements.Find(character["Element"])), 2)};
  // Has to come after the assignments to Shots and Prints, which would discard anything added
  // before.
  OrderFaceSkeleton(order, "spine--" + name);
  return order;
}

Order Programme::OrderEnemy(const Row& enemy) const {
  const Row& pose = _enemyPoses.Find(enemy["Id"]);
  Order order{pose.Place,
              {.Puppet = enemy["PuppetName"],
               .Character = enemy["UnifiedName"],
               .Costume = enemy["CostumeId"],
               .Motion = pose["Motion"],
               .Time = pose.Number("Time"),
               .Held = "weapon",
               .Turn = pose.Number("Turn"),
               .HeadHeight = pose.Number("HeadHeight")}};
  // One sitting covers all elements: each adds two shots and two prints, so six elements make
  // twelve of each. The number of the element is part of the shot's name because all photos of a
  // sitting lie in one folder.
  for (const Row& element : _elements.Rows()) {
    const std::string id = enemy["Id"] + std::to_string(_elements.NumberOf(element));
    // The shots take the name in small letters, so Light becomes light.
    const std::string colors = StringExtensions::ToLower(element["Id"]);
    order.Sitting.Shots.push_back(
        {"face" + id, 192, 192, pose.Number("Span"), pose.Number("HeadAt"), "", false, colors});
    order.Sitting.Shots.push_back({.Name = "whole" + id, .Width = 448, .Height = 448, .Element = colors});
    order.Prints.push_back(PlainPrint("ui--enemy--" + id, "face" + id, 2));
    order.Prints.push_back(PlainPrint("ui--enemy--cutout--" + id, "whole" + id, 2));
  }
  return order;
}

Order Programme::OrderStamp(const Row& stamp) const {
  // The row of the stamp is its own pose. Its column Dress has to hold the Id of a rarity, since
  // Posed looks it up there.
  Order order{stamp.Place, Posed(_characters.Find(stamp["Character"]), stamp["Dress"], stamp)};
  order.Sitting.Shots = {{"bust", 320, 320, 1.2f, 0.42f, stamp["Expression"]}};
  order.Prints = {DrawnPrint("ui--mouko--stamp_101--" + stamp["Id"], Drawing("stamp", stamp), 2)};
  return order;
}

// Costume and motion are built from the place of the character in her table, as two hexadecimal
// digits: the first gets 01, the twelfth 0c. Rarity SR with the prefix c_sr thus gives c_sr01 for
// the first.
Sitting Programme::Posed(const Row& character, const std::string& rarity, const Row& pose) const {
  char number[16];
  std::snprintf(number, sizeof number, "%02x", _characters.NumberOf(character));
  const std::string& motion = pose["Motion"];
  return {.Character = character["UnifiedName"],
          .Costume = _rarities.Find(rarity)["CostumePrefix"] + number,
          .Motion = motion.find('@') == motion.npos ? "ch" + (number + ("@" + motion)) : motion,
          .Time = pose.Number("Time"),
          .Hand = pose["Hand"],
          .Held = pose["Held"],
          .Gaze = pose["Gaze"],
          .Turn = pose.Number("Turn"),
          .Roll = pose.Number("Roll")};
}

// The ornaments come from the folder of the drawing itself, so those for "backdrops/plain" lie in
// Pictures/backdrops. The filled text becomes part of the print's recipe, so a changed cell that
// it shows makes a new print.
std::string Programme::Drawing(const std::string& name, const Row& row) const {
  const fs::path file = _folder / (name + ".svg");
  if (!fs::exists(file)) throw std::runtime_error("there is no " + file.string());
  const std::string ornaments = content::DefinitionsOf(content::ReadFile(file.parent_path() / "ornaments.svg"));
  // Appended before the gaps are filled, so that ornaments and shared parts may contain {Column}
  // too.
  std::string svg = content::WithAppended(content::ReadFile(file), ornaments + _sharedParts);
  for (const auto& [column, cell] : row.Cells) {
    const std::string gap = "{" + column + "}";
    // Goes on behind the inserted text, so a cell that contains its own gap cannot cause an
    // endless loop. A gap for which the row has no column stays in the drawing.
    for (size_t at = svg.find(gap); at != svg.npos; at = svg.find(gap, at + cell.size()))
      svg.replace(at, gap.size(), cell);
  }
  return svg;
}

}  // namespace pictures
