#pragma once
#include "game/puppet/assets/DataRackBase.h"
#include "game/puppet/assets/PresetDataBase.h"
#include "game/puppet/assets/RackSupply.h"

namespace Corvane::Core3d {

// Holds and loads the presets of a rack. Before they have come all its lists are empty.
template <class Preset, class Base = DataRackBase>
class PresetRack : public Base {
public:
  using DataHolder = typename Preset::DataHolder;

  const DataHolder& Data() const { return *_data; }
  // In place of a download.
  void SetData(const engine::Rec<DataHolder>& data) {
    this->ClearPresetIndex();
    _data = data;
  }

  bool Cached() const override { return _data.Has(); }
  void LoadPresetFromWebRequest(ErrorCallback callback) override;
  void Load() override;
  // The lists are the asset's, which the next load finds again: they are let go, never emptied.
  void Clear() override {
    Base::Clear();
    _data.Reset();
  }

protected:
  PresetRack(const char* name, const char* fileName, const char* jsonFileName)
      : Base(name, fileName), _jsonFileName(jsonFileName) {}

private:
  const char* _jsonFileName;
  engine::Rec<DataHolder> _data;
};

template <class Preset, class Base>
void PresetRack<Preset, Base>::LoadPresetFromWebRequest(ErrorCallback callback) {
  if (Cached()) return callback("");
  auto take = [=, this](const std::string& error, const engine::Ref<Preset>& asset) {
    if (!error.empty()) return callback(error);
    if (!asset) return callback(NullError(this->AssetBundleName));
    auto check = [this](const std::string& listName, const auto& list) { this->CheckNames(listName, NamesOf(list)); };
    asset->Data.Edit().VisitFields(check);
    SetData(asset->Data);
    callback("");
  };
  FetchForRack<Preset>(Dresser::Folder::Preset, this->AssetBundleName, this->AssetBundleName, take);
}

template <class Preset, class Base>
void PresetRack<Preset, Base>::Load() {
  Base::Load(_jsonFileName, engine::TypeOf<engine::Rec<DataHolder>>(), &_data);
}

}  // namespace Corvane::Core3d
