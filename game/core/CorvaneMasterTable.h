#pragma once
#include <algorithm>

#include "engine/math/Numbers.h"
#include "engine/object/OrderedMap.h"
#include "game/core/CorvaneMasterBase.h"
#include "game/core/LogUtility.h"

namespace Corvane::Framework {

// The rows of a table by the number in its column "id", or in its first one.
template <class T>
class CorvaneMasterTable : public CorvaneMasterBase<T> {
public:
  using Row = engine::Rec<T>;

  // A key that is no number or is taken throws std::invalid_argument; the rows before it stay.
  void Load(const engine::Ref<engine::TextAsset>& textAsset) {
    _table.Clear();
    Load(*this->LoadRows(textAsset));
  }
  void Load(const CsvRows& csvList) {
    _table.Clear();
    const std::vector<std::string>& header = csvList.at(0);
    auto id = std::find(header.begin(), header.end(), KeyHeader);
    size_t keyColumn = id == header.end() ? 0 : id - header.begin();
    this->ReadRows(csvList, KeyHeader, [&](const Row& row, const std::vector<std::string>& fields) {
      const std::string& key = fields.at(keyColumn);
      std::optional<int> number = engine::ParseInt(key);
      if (!number || _table.Contains(*number)) throw std::invalid_argument("\"" + key + "\" is no free key");
      _table.Set(*number, row);
    });
  }

  const engine::OrderedMap<int, Row>& GetTable() const { return _table; }
  std::vector<Row> GetList() const {
    std::vector<Row> list;
    for (auto& [id, row] : _table) list.push_back(row);
    return list;
  }
  // Absent when there is none.
  Row GetData(int id) const {
    const Row* row = _table.Find(id);
    return row ? *row : Row();
  }
  Row GetDataOrDefault(int id) const {
    if (const Row* row = _table.Find(id)) return *row;
    LogUtility::LogError("指定されたidのデータが見つかりません。デフォルト値を使用しました。", std::to_string(id));
    return Row::New();
  }

private:
  static constexpr const char* KeyHeader = "id";

  engine::OrderedMap<int, Row> _table;
};

}  // namespace Corvane::Framework
