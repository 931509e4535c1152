#pragma once
#include <map>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/reflect/Fields.h"
#include "server/core/fwd.h"

namespace server {

// The id of a row: a text, a number or an enumerator.
struct RowId {
  RowId(std::string text) : Text(std::move(text)) {}
  RowId(std::string_view text) : Text(text) {}
  RowId(const char* text) : Text(text) {}
  RowId(int number) : Text(std::to_string(number)) {}
  template <class E>
  requires std::is_enum_v<E> RowId(E value) : RowId(static_cast<int>(value)) {}

  std::string Text;
};

// What content/Server holds: all that rules and players read and nobody changes.
class Catalogue {
public:
  struct TableType {
    std::string File;
    const engine::TypeInfo& List;  // of rows
    std::shared_ptr<void> (*NewList)();
    void (*Check)(const Catalogue&, const void* row);
  };
  // See Table.
  static void Register(TableType type);

  // Reads and checks all tables. Throws std::runtime_error with the file and row that is wrong.
  explicit Catalogue(const std::string& folder);

  // In the order of the file.
  template <class Row>
  std::span<const Row> All() const {
    return *static_cast<const std::vector<Row>*>(RowsOf(engine::TypeOf<Row>()).List.get());
  }
  // By the member Id; null for an unknown one.
  template <class Row>
  const Row* Find(const RowId& id) const {
    return static_cast<const Row*>(FindRow(engine::TypeOf<Row>(), id.Text));
  }
  // Refuses an unknown id.
  template <class Row>
  const Row& Get(const RowId& id) const {
    return *static_cast<const Row*>(GetRow(engine::TypeOf<Row>(), id.Text));
  }

  // A row of any feature's texts.csv, with the values in place of {0}, {1} …
  std::string Text(std::string_view id, std::initializer_list<RowId> values = {}) const;
  // A price or limit of any feature's numbers.csv. Refuses an unknown id.
  int Number(std::string_view id) const;
  // Puts them in place of {card.places_price} and the like. Refuses a text that names an unknown one.
  std::string WithNumbers(std::string_view text) const;
  // "account/terms" is World/account/terms.html. Refuses an unknown name.
  const std::string& Page(std::string_view name) const;
  // The CSV files below Tables, which only the client understands, by folder and name: "Text/card".
  const std::map<std::string, std::string>& ClientTables() const { return _clientTables; }

private:
  struct Rows {
    const TableType* Type;
    std::shared_ptr<void> List;
    std::map<std::string, size_t> ById;
    std::vector<std::string> Places;  // file and row
  };

  void ReadTable(const TableType& type, const std::string& folder);
  void ReadFile(Rows& rows, const std::string& file);
  void CheckRows(const Rows& rows) const;
  const Rows& RowsOf(const engine::TypeInfo& row) const;
  const void* FindRow(const engine::TypeInfo& row, const std::string& id) const;
  const void* GetRow(const engine::TypeInfo& row, const std::string& id) const;

  std::map<const engine::TypeInfo*, Rows> _tables;
  std::map<std::string, std::string> _pages, _clientTables;
};

// `const Table<GoodsRow> goodsTable("shop/goods");` in a source file puts World/shop/goods.csv into the catalogue;
// "*/guides" is the guides.csv of every feature that has one.
//
// A row is a struct with FIELDS, and the file's first line names members of it. An empty cell leaves the default. A
// list has blanks between its entries, an enumerator stands by its name, and a type with `bool
// FromText(std::string_view)` reads itself. Each Thing in a row must exist. `void Check(const Catalogue&) const` may
// test more, by Get and Require.
template <class Row>
struct Table {
  explicit Table(std::string file) {
    Catalogue::Register({std::move(file), engine::TypeOf<std::vector<Row>>(),
                         []() -> std::shared_ptr<void> { return std::make_shared<std::vector<Row>>(); },
                         []([[maybe_unused]] const Catalogue& catalogue, [[maybe_unused]] const void* row) {
                           if constexpr (requires { &Row::Check; }) static_cast<const Row*>(row)->Check(catalogue);
                         }});
  }
};

}  // namespace server
