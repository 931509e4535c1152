#pragma once
#include "tools/pictures/Order.h"
#include "tools/pictures/Table.h"

namespace pictures {

// Which pictures there are: the server's tables say who exists, those in content/Pictures how each is shown.
class Programme {
public:
  // Throws when a table is missing. A faulty row is left out.
  explicit Programme(const std::filesystem::path& content);

  const std::vector<Order>& Orders() const { return _orders; }
  const std::vector<std::string>& Faults() const { return _faults; }

private:
  using Row = Table::Row;

  Order OrderCard(const Row& card) const;
  Order OrderCharacter(const Row& character) const;
  Order OrderEnemy(const Row& enemy) const;
  Order OrderStamp(const Row& stamp) const;
  // In her dress of that rarity.
  Sitting Posed(const Row& character, const std::string& rarity, const Row& pose) const;
  // The drawing of that name, with the cell of the row for each {Column}. It may use the ornaments beside it.
  std::string Drawing(const std::string& name, const Row& row) const;

  const std::filesystem::path _folder;
  const std::string _sharedParts;
  const Table _characters, _rarities, _elements, _cardPoses, _characterPoses, _enemyPoses;
  std::vector<Order> _orders;
  std::vector<std::string> _faults;
};

}  // namespace pictures
