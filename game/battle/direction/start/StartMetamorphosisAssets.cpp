/*
 * Chooses the timeline of the allies' change by kind, start camera and index. Both the random draw
 * and the lookup go through GetAssetList, so an index fits only the kind and camera it was drawn
 * for.
 */
#include "game/battle/direction/start/StartMetamorphosisAssets.h"

#include "engine/math/Random.h"
#include "game/battle/direction/DirectionUtility.h"
#include "game/core/LogUtility.h"

REGISTER(StartMetamorphosisAssets);

const StartMetamorphosisAssets::AssetList& StartMetamorphosisAssets::GetAssetList(StartMetamorphosisKind kind,
                                                                                  CameraKind startCameraKind) const {
  bool isSingle = kind == StartMetamorphosisKind::Single;
  const auto* optional = DirectionUtility::FirstRow(
      _optionalAssetList, &OptionalStartMetamorphosisAsset::BattleStartCameraKind, startCameraKind);
  if (optional) {
    // Each kind falls back for itself: a row with only single timelines still takes the usual list
    // for Multiple.
    const AssetList& own = isSingle ? optional->SingleAssetList : optional->MultipleAssetList;
    if (!own.empty()) return own;
  }
  return isSingle ? _singleAssetList : _multipleAssetList;
}

StartMetamorphosisAssets::StartMetamorphosisAsset StartMetamorphosisAssets::GetStartMetamorphosisAsset(
    StartMetamorphosisKind kind, int index, CameraKind startCameraKind) const {
  const AssetList& list = GetAssetList(kind, startCameraKind);
  if (index >= 0 && index < std::ssize(list)) return list[index];
  LogUtility::LogError("StartMetamorphosisのAssetが存在しない");
  return list.empty() ? StartMetamorphosisAsset() : list.front();
}

int StartMetamorphosisAssets::GetRandomDirectionIndex(StartMetamorphosisKind kind, CameraKind startCameraKind) const {
  // Drawn from the size of the chosen list. With 2 special and 5 usual timelines, index 4 of the
  // usual list would miss in the special one.
  return engine::Random::Int(0, static_cast<int>(GetAssetList(kind, startCameraKind).size()));
}
