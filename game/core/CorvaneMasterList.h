#pragma once
#include "engine/files/Resources.h"
#include "game/core/CorvaneMasterBase.h"
#include "game/core/LogUtility.h"

namespace Corvane::Framework {

// The rows of a table in its order.
template <class T>
class CorvaneMasterList : public CorvaneMasterBase<T> {
public:
  using Row = engine::Rec<T>;

  void Load(const engine::Ref<engine::TextAsset>& textAsset) {
    _list.clear();
    Load(*this->LoadRows(textAsset));
    _loadedTextAssetName = textAsset->Name();
  }
  void Load(const CsvRows& csvList) {
    _list.clear();
    this->ReadRows(csvList, "", [this](const Row& row, auto&) { _list.push_back(row); });
  }

  const std::vector<Row>& GetList() const { return _list; }
  // The first that fits, absent when there is none.
  template <class P>
  Row Find(P predicate) const {
    for (const Row& row : _list) {
      if (predicate(*row)) return row;
    }
    return {};
  }

  void Close() { _list.clear(); }
  // Lets the next Load read the text again. The rows stay.
  void UnLoad() {
    if (_loadedTextAssetName.empty()) {
      LogUtility::LogWarning("loaeded asset is not found", "not found");
    } else {
      CorvaneCsvLoader::UnLoad(_loadedTextAssetName);
    }
  }

private:
  std::vector<Row> _list;
  std::string _loadedTextAssetName;
};

}  // namespace Corvane::Framework
