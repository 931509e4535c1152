/*
 * Looks up and edits formations held as nested rows, a formation by its name and its places by
 * their key. The readers go through GetFormationTransform and so work on a copy, which leaves the
 * stored rows untouched. SetFormationTransform changes the stored list, and leaves the places
 * within a formation to SetTransformList.
 */
#include "game/battle/direction/setup/FormationMaster.h"

#include "game/battle/direction/DirectionUtility.h"

REGISTER(FormationContainer);
REGISTER(FormationMaster);

void FormationMaster::TransformInfo::UpdateTransformInfo(const std::string& key, const engine::Transform& transform) {
  Key = key;
  LocalPosition = transform.LocalPosition();
}

FormationMaster::FormationTransformInfo FormationMaster::GetFormationTransform(const std::string& formationName,
                                                                               bool isGvg) const {
  const auto* stored = DirectionUtility::FirstRow(FormationTransformList, &FormationTransformInfo::Name, formationName);
  FormationTransformInfo copy = stored ? *stored : FormationTransformInfo{formationName, {}};
  // Keys compare as text, so "10" comes before "2". Places that share a key keep their stored
  // order.
  if (isGvg) std::ranges::stable_sort(copy.TransformList, {}, &TransformInfo::Key);
  return copy;
}

std::optional<FormationMaster::TransformInfo> FormationMaster::GetTransformInfo(const std::string& formationName,
                                                                                const std::string& key) const {
  FormationTransformInfo formation = GetFormationTransform(formationName, false);
  const TransformInfo* info = DirectionUtility::FirstRow(formation.TransformList, &TransformInfo::Key, key);
  // The row lies in the local copy, so it is handed out by value; a pointer to it would dangle
  // after the return.
  return info ? std::optional(*info) : std::nullopt;
}

int FormationMaster::GetTransformCount(const std::string& formationName) const {
  return static_cast<int>(GetFormationTransform(formationName, false).TransformList.size());
}

void FormationMaster::SetFormationTransform(const std::string& formationName, const std::string& key,
                                            const engine::Transform& valueTransform) {
  auto formation = std::ranges::find(FormationTransformList, formationName, &FormationTransformInfo::Name);
  // Inserting can reallocate the list, so the iterator is taken anew from insert.
  if (formation == FormationTransformList.end())
    formation = FormationTransformList.insert(formation, {formationName, {}});
  SetTransformList(key, valueTransform, formation->TransformList);
}

void FormationMaster::SetTransformList(const std::string& key, const engine::Transform& valueTransform,
                                       std::vector<TransformInfo>& transformList) {
  // A missing key gets a blank row that the loop below then fills. When a key occurs twice, both
  // rows take the new position.
  if (std::ranges::count(transformList, key, &TransformInfo::Key) == 0) transformList.push_back({key, {}});
  for (TransformInfo& info : transformList) {
    if (info.Key == key) info.UpdateTransformInfo(key, valueTransform);
  }
}
