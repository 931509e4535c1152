/*
 * Runs a full face: it sorts the palette numbers into groups, builds the materials, hands them to
 * the parts, and applies looks and effects to those groups. Two states decide which eyes are seen:
 * whether the face is shown, and whether a comic picture is chosen. Paleness fades in a routine
 * over several frames, and OnUpdate turns the eyeballs while look-at is on.
 */
#include "game/puppet/model/face/FacialSet.h"

#include "game/puppet/model/base/Pieces.h"
#include "game/puppet/model/expression/FacialExpressionsController.h"
#include "game/puppet/model/face/TearsElement.h"

namespace Corvane::Core3d {

REGISTER(FacialSet);

Ref<FacialExpressionsController> FacialSet::FacialExpressionsController() {
  if (!_facialExpressionsController) {
    _facialExpressionsController = SceneObject()->Add<Core3d::FacialExpressionsController>();
  }
  return _facialExpressionsController;
}

void FacialSet::Build() {
  if (!MakeUp.Indexed()) SetFaceIndex();
  // The materials have to exist before the parts take them for their slots, and before Blush,
  // which recolours built materials only.
  MakeUp.Build();
  for (IFacialPartsGroup* part : Parts()) part->Build(MakeUp.MaterialPalette);
  ChangeZOffset(MakeUp.RougeMaterialPalette(), RougeZOffset, 0);
  Blush(false);
}

// The groups are a snapshot of the parts' slots. Build and Fight skip this step once it is done,
// so later changes to PaletteNumbers need another call.
void FacialSet::SetFaceIndex() {
  const EyeballHolder &left = RealisticEye.Left, &right = RealisticEye.Right;
  MakeUp.SetIndex({.Face = MakeUpHolder::Aggregate(
                       {Mouth.PaletteNumbers, Ear.PaletteNumbers, RealisticEye.PaletteNumbers, Eyebrow.PaletteNumbers}),
                   .Eye = MakeUpHolder::Aggregate({left.Iris.PaletteNumbers, left.HighLight.PaletteNumbers,
                                                   right.Iris.PaletteNumbers, right.HighLight.PaletteNumbers}),
                   .Rouge = MakeUpHolder::Aggregate({Rouge.PaletteNumbers}),
                   .ComicEye = MakeUpHolder::Aggregate({ComicEye.PaletteNumbers})});
}

void FacialSet::SetShown(bool isShown) {
  _isShown = isShown;
  for (IFacialPartsGroup* part : std::initializer_list<IFacialPartsGroup*>{&Mouth, &Ear, &Eyebrow, &Rouge})
    part->SetShown(isShown);
  ShowEyes();
  if (MakeUp.Tears) isShown ? MakeUp.Tears->Show() : MakeUp.Tears->Hide();
}

// The eyes of a hidden face stay hidden, whichever they are.
void FacialSet::ShowEyes() {
  ComicEye.SetShown(_isShown && _comicEyeIndex);
  RealisticEye.SetShown(_isShown && !_comicEyeIndex);
}

void FacialSet::Fight(bool isFight) {
  // A look may be chosen before Build; without the groups it would reach no recipe.
  if (!MakeUp.Indexed()) SetFaceIndex();
  MakeUp.ChangeMode(isFight);
  if (_comicEyeIndex) Comic(*_comicEyeIndex);  // the look has put the recipe's own picture back
}

void FacialSet::Comic(int index) {
  if (MakeUp.ComicEyeTextures.empty()) return;
  // With four pictures, -1 gives 0 and 9 gives 3. The check for an empty list above keeps the
  // upper bound from falling to -1.
  _comicEyeIndex = engine::Clamp(index, 0, static_cast<int>(MakeUp.ComicEyeTextures.size()) - 1);
  MakeUp.ChangeComicEye(*_comicEyeIndex);
  ShowEyes();
}

void FacialSet::Realistic() {
  _comicEyeIndex.reset();
  ShowEyes();
}

void FacialSet::Paleness(bool paleness, float duration) {
  _paleness.Start(*this, FadePaleness(paleness ? 1 : 0, std::max(duration, 0.0f)));
}

engine::Routine FacialSet::FadePaleness(float target, float duration) {
  // Read before the loop changes it, so a fade to 0 that begins at 0.4 sets out from 0.4 and
  // stands at 0.2 when the rate is 0.5.
  const float from = _palenessAlpha;
  for (FrameRamp ramp(duration); ramp.Step();) {
    _palenessAlpha = engine::Lerp(from, target, ramp.Rate());
    ChangeFaceMaskColor(_palenessFaceMaskColor, _palenessAlpha);
    co_await engine::NextFrame();
  }
}

void FacialSet::Tears(bool isOn) {
  if (!MakeUp.Tears) return;
  MakeUp.Tears->SetActive(isOn);
  // Activating the tears also switches their renderer on, so a hidden face has to switch it off
  // again. The object stays active, and SetShown brings the tears back with the face.
  if (!_isShown) MakeUp.Tears->Hide();
}

void FacialSet::ChangeFaceMaskColor(engine::Color color, float alpha) {
  for (MaterialSource* source : MakeUp.FaceMaterialPalette()) {
    source->SetColor(MaterialSource::Property::MaskGreenMultipleColor, color.WithAlpha(alpha));
  }
}

void FacialSet::ChangeRougeAlpha(float alpha) {
  for (auto& material : BuiltMaterials(MakeUp.RougeMaterialPalette())) {
    // Starts from the material's present colour, so that only the alpha changes.
    material->SetColor(material->Color().WithAlpha(alpha));
  }
}

void FacialSet::ChangeZOffset(const SourceList& materials, float offset1, float offset2) {
  for (MaterialSource* source : materials) {
    source->SetFloat(MaterialSource::Property::ZOffset1, offset1).SetFloat(MaterialSource::Property::ZOffset2, offset2);
  }
}

void FacialSet::OnUpdate() {
  if (_isLookAt) RealisticEye.AdjustEyeballs();
}

void FacialSet::OnRemove() {
  MakeUp.Clear();
  if (MakeUp.Tears) engine::Destroy(MakeUp.Tears->SceneObject());  // they hang on the hair, which may stay
}

}  // namespace Corvane::Core3d
