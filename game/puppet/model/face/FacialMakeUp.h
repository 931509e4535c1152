#pragma once
#include "game/puppet/model/material/ModeSettings.h"

namespace Corvane::Core3d {

// One look of a full face.
struct FacialFaceSettingHolder {
  FacialSettingHolder Face, Eye, Rouge;
  FIELDS(Face, Eye, Rouge)
};

// The recipes of a full face. A look gives all recipes of a group the same pictures; the comic eyes keep theirs.
class FacialMakeUp : public FacialSettingBase<FacialFaceSettingHolder> {
public:
  // Palette numbers, each once.
  struct IndexSets {
    std::vector<int> Face, Eye, Rouge, ComicEye;
  };

  std::vector<Ref<engine::Texture>> ComicEyeTextures;
  SourcePalette MaterialPalette;
  Ref<TearsElement> Tears;

  static std::vector<int> Aggregate(std::initializer_list<std::vector<int>> lists);
  bool Indexed() const { return _isIndexed; }
  void SetIndex(IndexSets sets);
  void ResetIndex();

  bool IsBuild() const { return std::ranges::all_of(MaterialPalette, &MaterialSource::IsBuild); }
  SourceList FaceMaterialPalette() { return SourcesAt(_index.Face); }
  SourceList RougeMaterialPalette() { return SourcesAt(_index.Rouge); }

  void Build() { ReplaceMaterialSource(true); }
  // Shows the present look. `isBuild`: recipes without a material get one.
  void ReplaceMaterialSource(bool isBuild);
  void ChangeMode(bool isFight);
  void ChangeComicEye(int index);
  void Clear();

private:
  SourceList SourcesAt(const std::vector<int>& indices);
  void DressGroup(const std::vector<int>& indices, const FacialSettingHolder* setting, bool isBuild);

  IndexSets _index;
  bool _isIndexed = false;
  FIELDS_ON(FacialSettingBase, ComicEyeTextures, MaterialPalette, Tears)
};

}  // namespace Corvane::Core3d
