/*
 * Maps a category of the face to what belongs to it: the name of its group of blend shapes, or its
 * list of single expressions in the rack's data.
 */
#include "game/puppet/assets/FacialExpressionsRack.h"

namespace Corvane::Core3d {

const std::map<FacialExpressionsRack::CategoryKind, std::string>& FacialExpressionsRack::KindDictionary() {
  using enum CategoryKind;
  // Built at the first call and then shared by reference.
  static const std::map<CategoryKind, std::string> groups{
      {EyeBrow, "eyebrow_grp"}, {EyeLid, "eye_grp"},      {EyeHigL, "eyehigL_grp"}, {EyeIrsL, "eyeirsL_grp"},
      {EyeHigR, "eyehigR_grp"}, {EyeIrsR, "eyeirsR_grp"}, {Mouth, "mouth_grp"}};
  return groups;
}

const PresetList<FacialExpressionsRack::Expressions::Entity>& FacialExpressionsRack::PickUpIndividualEntityList(
    CategoryKind category) const {
  // In the order of the categories.
  static constexpr std::array lists{&DataHolder::EyeBrowSettings, &DataHolder::EyeLidSettings,
                                    &DataHolder::EyeHigLSettings, &DataHolder::EyeIrsLSettings,
                                    &DataHolder::EyeHigRSettings, &DataHolder::EyeIrsRSettings,
                                    &DataHolder::MouthSettings};
  // The enum's value is the index: EyeIrsR is 5 and picks the sixth pointer, EyeIrsRSettings. A
  // category appended to the enum without a list here makes at() throw.
  return Data().*lists.at(static_cast<size_t>(category));
}

}  // namespace Corvane::Core3d
