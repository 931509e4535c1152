/*
 * Fills a grid with picture tiles as soon as the index of downloads is ready. When it is shown
 * again with tiles in the grid, nothing is added.
 */
#include "game/widgets/gallery/DownloadGallery.h"

#include "game/core/define/Name.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/framework/Common.h"
#include "game/widgets/picture/ImageLoader.h"

void DownloadGallery::OnShow() {
  if (_grid->Children().empty())
    _waitForIndex.Subscribe(Common::Delvo().IsReadyAsObservable(), *this, [this] { AddTiles(); });
}

void DownloadGallery::AddTiles() {
  for (const std::string& tag : _tags) {
    for (const std::string& name : Common::Delvo().GetAssetBundleNamesByTags({tag}, false)) {
      // Small icons get no tile. A name that has two of the tags gets one for each.
      if (name.ends_with(Define::Name::IconAssetName::SmallIconExtension)) continue;
      // The template needs an ImageLoader below it, and the first one takes the picture.
      engine::Clone(_tileTemplate, _grid)->GetBelow<ImageLoader>().at(0)->Load(name);
    }
  }
}

REGISTER(DownloadGallery);
