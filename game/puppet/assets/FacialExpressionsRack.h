/*
 * Finds expression presets by name. A lookup takes a list out of Data() and passes it with the
 * name to PickEntry. Whole faces, blinks and speaking have one list each, while a single part of
 * the face first needs its category to choose among seven.
 */
#pragma once
#include "game/puppet/assets/FacialExpressionsData.h"
#include "game/puppet/assets/PresetRack.h"

namespace Corvane::Core3d {

// Whole expressions, those of single parts of the face, and ways of blinking and speaking.
class FacialExpressionsRack : public PresetRack<FacialExpressionsData> {
public:
  // Dresser's templates read it from the type to ask for this rack by name, so it has to stay
  // public and static.
  static constexpr const char* RackName = "FacialExpressionsRack";
  using Expressions = FacialExpressionsData::FacialExpressions;
  using CategoryKind = Expressions::CategoryKind;

  // The group of blend shapes that each category drives.
  static const std::map<CategoryKind, std::string>& KindDictionary();

  FacialExpressionsRack() : PresetRack(RackName, "facialexpressionsdata", "FacialExpressionsData.json") {}

  const PresetList<Expressions::FaceEntity>& FaceSettings() const { return Data().FaceSettings; }
  engine::Rec<Expressions::FaceEntity> PickUpFaceEntity(const std::string& dataName) const {
    return PickEntry(FaceSettings(), dataName);
  }
  const PresetList<Expressions::Entity>& PickUpIndividualEntityList(CategoryKind category) const;
  // The category selects the list before the name is looked up, so the same name can stand in
  // several categories.
  engine::Rec<Expressions::Entity> PickUpIndividualEntity(CategoryKind category, const std::string& dataName) const {
    return PickEntry(PickUpIndividualEntityList(category), dataName);
  }
  engine::Rec<FacialExpressionsData::Blink::Entity> PickUpBlinkEntity(const std::string& dataName) const {
    return PickEntry(Data().BlinkSettings, dataName);
  }
  engine::Rec<FacialExpressionsData::Speak::Entity> PickUpSpeakEntity(const std::string& dataName) const {
    return PickEntry(Data().SpeakSettings, dataName);
  }
};

}  // namespace Corvane::Core3d
