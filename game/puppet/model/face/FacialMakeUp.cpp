/*
 * Sorts the recipes of a full face into groups by palette number and puts the current look's
 * textures on each group. SetIndex has to come before Build or ChangeMode, since empty groups
 * reach no recipe. Both then go through DressGroup, which differs only in whether it may make new
 * materials.
 */
#include "game/puppet/model/face/FacialMakeUp.h"

namespace Corvane::Core3d {

std::vector<int> FacialMakeUp::Aggregate(std::initializer_list<std::vector<int>> lists) {
  std::vector<int> all;
  for (const std::vector<int>& list : lists) {
    for (int number : list) {
      // Keeps the first of equal numbers and their order: {2, 0} and {0, 3} give 2, 0, 3, so a
      // recipe shared by several parts is dressed once in its group.
      if (std::ranges::find(all, number) == all.end()) all.push_back(number);
    }
  }
  return all;
}

void FacialMakeUp::SetIndex(IndexSets sets) {
  _index = std::move(sets);
  _isIndexed = true;
}

void FacialMakeUp::ResetIndex() {
  _index = {};
  _isIndexed = false;
}

SourceList FacialMakeUp::SourcesAt(const std::vector<int>& indices) {
  SourceList sources;
  for (int index : indices) {
    if (index >= 0 && index < std::ssize(MaterialPalette)) sources.push_back(&MaterialPalette[index]);
  }
  return sources;
}

void FacialMakeUp::ReplaceMaterialSource(bool isBuild) {
  DressGroup(_index.Face, &Setting().Face, isBuild);
  DressGroup(_index.Eye, &Setting().Eye, isBuild);
  DressGroup(_index.Rouge, &Setting().Rouge, isBuild);
  DressGroup(_index.ComicEye, nullptr, isBuild);
}

void FacialMakeUp::DressGroup(const std::vector<int>& indices, const FacialSettingHolder* setting, bool isBuild) {
  for (MaterialSource* source : SourcesAt(indices)) {
    if (setting) source->ReplaceAllTexture(setting->MainTexture, setting->MaskTexture, setting->GlowTexture);
    // On a mode change an unbuilt recipe only takes the new textures and waits for Build to make
    // its material.
    if (!source->IsBuild() && !isBuild) continue;
    source->IsBuild() ? source->ReflectAllTexture() : source->Build();
    if (source->BaseMaterial == MaterialSource::Slot::Tcp2Face) source->OutlineColor(Setting().Face.Outline);
  }
}

void FacialMakeUp::ChangeMode(bool isFight) {
  FacialSettingBase::ChangeMode(isFight);
  ReplaceMaterialSource(false);
}

void FacialMakeUp::ChangeComicEye(int index) {
  for (MaterialSource* source : SourcesAt(_index.ComicEye)) {
    if (source->BaseMaterial != MaterialSource::Slot::Tcp2FaceComicEye) continue;
    // The index must be in range, or `at` throws; FacialSet::Comic clamps it first.
    source->SetTexture(MaterialSource::Property::MainTexture, ComicEyeTextures.at(index));
  }
}

void FacialMakeUp::Clear() {
  ComicEyeTextures.clear();
  ClearAll(MaterialPalette);
}

}  // namespace Corvane::Core3d
