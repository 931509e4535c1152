#pragma once
#include "game/puppet/model/base/RoutineSlot.h"
#include "game/puppet/model/face/FaceSet.h"
#include "game/puppet/model/face/FacialHolders.h"
#include "game/puppet/model/face/FacialMakeUp.h"

namespace Corvane::Core3d {

// The full face: its meshes, its two looks and its effects. Expressions are the controller's.
class FacialSet : public FaceSet {
public:
  using MakeUpHolder = FacialMakeUp;

  static constexpr float NormalRougeAlpha = 0.5f;
  static constexpr float BlushRougeAlpha = 1;
  static constexpr float RougeZOffset = -10;

  SkinnedMeshRendererHolder Mouth, Eyebrow;
  RealisticEyeHolder RealisticEye;
  MeshRendererHolder Ear, Rouge;
  MeshRendererHolder ComicEye;  // in place of the realistic ones
  MakeUpHolder MakeUp;

  // Made at its first use.
  Ref<Core3d::FacialExpressionsController> FacialExpressionsController();
  std::vector<IFacialPartsGroup*> Parts() { return {&Mouth, &Ear, &RealisticEye, &Eyebrow, &ComicEye, &Rouge}; }
  bool IsBuild() override { return MakeUp.IsBuild(); }
  SourceList MaterialSources() override { return SourcesOf(MakeUp.MaterialPalette); }

  void Build() override;
  void SetFaceIndex();
  void Show() override { SetShown(true); }
  void Hide() override { SetShown(false); }

  void Fight(bool isFight);
  // The nearest picture that there is; nothing without any.
  void Comic(int index);
  void Realistic();
  void Blush(bool blush) { ChangeRougeAlpha(blush ? BlushRougeAlpha : NormalRougeAlpha); }
  // A fade goes on from where the last one has come to.
  void Paleness(bool paleness, float duration);
  void Tears(bool isOn);
  // The eyeballs follow the MonoEye.
  void LookAt(bool lookAt) { _isLookAt = lookAt; }
  bool IsLookAt() const { return _isLookAt; }

  void ChangeFaceMaskColor(engine::Color color, float alpha);
  void ChangeRougeAlpha(float alpha);
  static void ChangeZOffset(const SourceList& materials, float offset1, float offset2);

  void OnUpdate() override;
  void OnRemove() override;

private:
  void SetShown(bool isShown);
  void ShowEyes();
  engine::Routine FadePaleness(float target, float duration);

  Ref<Core3d::FacialExpressionsController> _facialExpressionsController;
  engine::Color _palenessFaceMaskColor{0.619f, 0.565f, 1, 1};
  RoutineSlot _paleness;
  float _palenessAlpha = 0;
  std::optional<int> _comicEyeIndex;  // none with realistic eyes
  bool _isShown = true;
  bool _isLookAt = false;
  FIELDS_ON(FaceSet, Mouth, Eyebrow, RealisticEye, Ear, Rouge, ComicEye, MakeUp, _palenessFaceMaskColor)
};

}  // namespace Corvane::Core3d
