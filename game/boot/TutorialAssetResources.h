/*
 * Holds the names of the asset bundles and resources for the tutorial, in two sets of the same
 * shape. Both getters read the set in Android.
 */
#pragma once
#include "engine/files/Resources.h"

// The downloads that the tutorial needs before its first episode.
class TutorialAssetResources : public engine::DataAsset {
public:
  struct FileList {
    std::vector<std::string> AssetBundleList;
    std::vector<std::string> ResourcesList;
    FIELDS(AssetBundleList, ResourcesList)
  };

  FileList Android;
  FileList AndroidVexa;

  const std::vector<std::string>& AssetBundleList() const { return Android.AssetBundleList; }
  const std::vector<std::string>& ResourcesList() const { return Android.ResourcesList; }
  FIELDS(Android, AndroidVexa)
};
