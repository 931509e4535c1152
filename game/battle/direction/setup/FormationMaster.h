#pragma once
#include "engine/files/Resources.h"
#include "engine/object/Transform.h"

// Formations as named lists of places, for those who lay them out. Battles take theirs from the FormationSetup.
class FormationMaster : public engine::DataAsset {
public:
  struct TransformInfo {
    std::string Key;
    engine::Vec3 LocalPosition;
    void UpdateTransformInfo(const std::string& key, const engine::Transform& transform);
    FIELDS(Key, LocalPosition)
  };
  struct FormationTransformInfo {
    std::string Name;
    std::vector<TransformInfo> TransformList;
    FIELDS(Name, TransformList)
  };

  float GridScale = 1;
  engine::Vec3 AllyLookAt, RivalLookAt;
  std::vector<FormationTransformInfo> FormationTransformList;

  // A copy, with `isGvg` sorted by key. An unknown formation is an empty one.
  FormationTransformInfo GetFormationTransform(const std::string& formationName, bool isGvg) const;
  std::optional<TransformInfo> GetTransformInfo(const std::string& formationName, const std::string& key) const;
  int GetTransformCount(const std::string& formationName) const;
  // Both add what is not there yet.
  void SetFormationTransform(const std::string& formationName, const std::string& key,
                             const engine::Transform& valueTransform);
  static void SetTransformList(const std::string& key, const engine::Transform& valueTransform,
                               std::vector<TransformInfo>& transformList);

  FIELDS(GridScale, AllyLookAt, RivalLookAt, FormationTransformList)
};

// Holds the markers that show a formation while it is laid out.
class FormationContainer : public engine::Component {
public:
  std::vector<engine::Ref<engine::SceneObject>> GizmoList;
  FIELDS(GizmoList)
};
