#pragma once
#include <stdexcept>

#include "engine/reflect/Fields.h"
#include "engine/reflect/Rec.h"
#include "game/core/CorvaneCsvLoader.h"
#include "game/core/fwd.h"

namespace Corvane::Framework {

// Fills the listed fields of a row class from the columns of a table: the column "card_id" belongs to card_id,
// _card_id, _CardId or CardId, whatever the letter case.
class CorvaneMasterReader {
public:
  // A column without a field is warned of, unless it is the one that the table itself reads.
  CorvaneMasterReader(const engine::RecordInfo& record, const std::vector<std::string>& headers,
                      const std::string& keyHeader);
  // Throws std::out_of_range for a row that is longer than the header. A shorter one leaves fields as they are.
  void Read(const std::vector<std::string>& row, void* record) const;

private:
  std::vector<const engine::FieldInfo*> _fields;  // null for a column without a field
};

// What lists and tables of rows have in common.
template <class T>
class CorvaneMasterBase {
protected:
  // Throws std::invalid_argument without a table.
  static std::shared_ptr<const CsvRows> LoadRows(const engine::Ref<engine::TextAsset>& textAsset) {
    auto rows = CorvaneCsvLoader::Load(textAsset);
    if (!rows) throw std::invalid_argument("no table to load");
    return rows;
  }
  // Calls add(row, fields) for each row behind the header. The column keyHeader, if any, needs no field.
  template <class F>
  static void ReadRows(const CsvRows& csvList, const std::string& keyHeader, F add) {
    CorvaneMasterReader reader(engine::DescribeRecord<T>(), csvList.at(0), keyHeader);
    for (size_t i = 1; i < csvList.size(); i++) {
      auto row = engine::Rec<T>::New();
      reader.Read(csvList[i], &row.Edit());
      add(row, csvList[i]);
    }
  }
};

}  // namespace Corvane::Framework
