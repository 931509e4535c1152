#pragma once
#include "engine/files/Resources.h"
#include "game/core/define/Timeline.h"

// All allies at once, or one in close-up.
enum class StartMetamorphosisKind { Multiple, Single };
ENUM_NAMES(StartMetamorphosisKind, Multiple, Single)
enum class StartMetamorphosisPuppetDisplayKind { ShowAll, ShowAlly, ShowPickUp };
ENUM_NAMES(StartMetamorphosisPuppetDisplayKind, ShowAll, ShowAlly, ShowPickUp)

// The timelines in which the allies change into battle dress.
class StartMetamorphosisAssets : public engine::DataAsset {
public:
  using CameraKind = Define::Timeline::BattleStartCameraKind;

  struct StartMetamorphosisAsset {
    engine::Ref<engine::Timeline> TimelineAsset;
    ::StartMetamorphosisPuppetDisplayKind StartMetamorphosisPuppetDisplayKind{};
    FIELDS(TimelineAsset, StartMetamorphosisPuppetDisplayKind)
  };
  using AssetList = std::vector<StartMetamorphosisAsset>;
  // For stages of that start camera; an empty list keeps the usual one.
  struct OptionalStartMetamorphosisAsset {
    CameraKind BattleStartCameraKind{};
    AssetList MultipleAssetList, SingleAssetList;
    FIELDS(BattleStartCameraKind, MultipleAssetList, SingleAssetList)
  };

  const AssetList& GetAssetList(StartMetamorphosisKind kind, CameraKind startCameraKind) const;
  // Past the end the first, with an error line; of an empty list one without a timeline.
  StartMetamorphosisAsset GetStartMetamorphosisAsset(StartMetamorphosisKind kind, int index,
                                                     CameraKind startCameraKind) const;
  int GetRandomDirectionIndex(StartMetamorphosisKind kind, CameraKind startCameraKind) const;

private:
  AssetList _multipleAssetList, _singleAssetList;
  std::vector<OptionalStartMetamorphosisAsset> _optionalAssetList;
  FIELDS(_multipleAssetList, _singleAssetList, _optionalAssetList)
};
