/*
 * Holds the face, hair and extra head parts of a puppet and treats them as one. The setters swap
 * in copies of loaded pieces, Build then makes their materials, and the fight and burst looks are
 * switched on face and hair together. The template serves three pairs of face and hair types.
 */
#include "game/puppet/model/humanoid/HeadParts.h"

#include "game/puppet/model/base/Pieces.h"
#include "game/puppet/model/face/BurstFaceSet.h"
#include "game/puppet/model/face/FacialSet.h"
#include "game/puppet/model/face/SimpleFaceSet.h"
#include "game/puppet/model/face/TearsElement.h"
#include "game/puppet/model/hair/HairSet.h"
#include "game/puppet/model/parts/ExHeadPartsSet.h"

namespace Corvane::Core3d {

namespace {

// Swaps a piece for a copy of the source under the parent. The old piece goes even if the source
// is null or of the wrong type; only the wrong type is logged.
template <class T, class Template>
void ReplaceHeadPiece(Ref<T>& piece, const Ref<Template>& source, const Ref<engine::Transform>& parent) {
  Ref<T> fitting = engine::As<T>(source);
  if (source && !fitting) engine::Log::Error(source->SceneObject()->Name() + " is no " + engine::SimpleName<T>());
  if (piece) RemovePiece(piece);
  piece = CopyPiece(fitting, parent);
}

}  // namespace

std::vector<Ref<AccessorySet>> HeadPartsBase::Accessories() const {
  return AnyHair() ? AnyHair()->Accessories : std::vector<Ref<AccessorySet>>();
}

SourceList HeadPartsBase::MaterialSources() const {
  SourceList sources;
  if (auto face = AnyFace()) sources += face->MaterialSources();
  if (auto hair = AnyHair()) sources += hair->MaterialSources();
  if (ExHeadParts) sources += ExHeadParts->MaterialSources();
  return sources;
}

void HeadPartsBase::SetExHeadParts(const Ref<ExHeadPartsSet>& exHeadParts, const Ref<engine::Transform>& parent) {
  ReplaceHeadPiece(ExHeadParts, exHeadParts, parent);
}

void HeadPartsBase::Build() {
  // Face and hair are skipped once built, so a repeated call keeps their materials, while the
  // extra head parts are built again each time.
  if (auto face = AnyFace(); face && !face->IsBuild()) face->Build();
  if (auto hair = AnyHair(); hair && !hair->IsBuild()) hair->Build();
  if (ExHeadParts) ExHeadParts->Build();
}

void HeadPartsBase::Show() {
  for (auto& piece : Pieces()) piece->Show();
}

void HeadPartsBase::Hide() {
  for (auto& piece : Pieces()) piece->Hide();
}

std::vector<Ref<IPuppetGroup>> HeadPartsBase::Pieces() const {
  // Show and Hide call the pieces without a check, so missing ones must not get into this list.
  return Living<IPuppetGroup>({AnyFace(), AnyHair(), ExHeadParts});
}

template <class TFace, class THair>
Ref<FaceSet> HeadParts<TFace, THair>::AnyFace() const {
  return Face;
}

template <class TFace, class THair>
Ref<HairSet> HeadParts<TFace, THair>::AnyHair() const {
  return Hair;
}

template <class TFace, class THair>
void HeadParts<TFace, THair>::SetFace(const Ref<FaceSet>& face, const Ref<engine::Transform>& parent) {
  ReplaceHeadPiece(Face, face, parent);
}

template <class TFace, class THair>
void HeadParts<TFace, THair>::SetHair(const Ref<HairSet>& hair, const Ref<engine::Transform>& parent) {
  ReplaceHeadPiece(Hair, hair, parent);
}

// The template's bodies stand in this file, so a new pair of types needs its own line here or it
// won't link.
template class HeadParts<FacialSet, FacialHairSet>;
template class HeadParts<BurstFaceSet, BurstHairSet>;
template class HeadParts<SimpleFaceSet, SimpleHairSet>;

void FacialHeadParts::Build() {
  HeadParts::Build();
  if (!Face || !Hair || !Face->MakeUp.Tears) return;
  Face->MakeUp.Tears->Build();
  // Hair without this position leaves the tears built but under their old parent.
  if (!Hair->AccessoryPosition.GrassC) return;
  Ref<engine::Transform> tears = Face->MakeUp.Tears->Transform();
  tears->SetParent(Hair->AccessoryPosition.GrassC->Transform(), false);
  // Cleared after the change of parent, so that the tears sit exactly on the hair's position
  // whatever offset they had before.
  tears->SetLocalPosition({});
  tears->SetLocalRotation({});
  tears->SetLocalScale({1, 1, 1});
}

bool FacialHeadParts::IsFight() const { return Face && Hair && Face->MakeUp.IsFight() && Hair->HairStyle.IsFight(); }

void FacialHeadParts::Fight(bool isFight) {
  // With one of the two missing neither is switched, so a lone face or hair doesn't take the look,
  // and IsFight stays false.
  if (!Face || !Hair) return;
  Face->Fight(isFight);
  Hair->Fight(isFight);
}

// Face and hair must both show the burst; if just one does, this is false.
bool BurstHeadParts::IsBurst() const { return Face && Hair && Face->MakeUp.IsBurst() && Hair->HairStyle.IsBurst(); }

void BurstHeadParts::Burst(bool isBurst) {
  if (!Face || !Hair) return;
  Face->Burst(isBurst);
  Hair->Burst(isBurst);
}

}  // namespace Corvane::Core3d
