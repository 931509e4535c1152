/*
 * Fills a grid with one cell for each downloadable picture whose name has the wanted prefix. Each
 * call empties the grid first, at once, as the loop goes by the number of children left.
 */
#include "game/gallery/GalleryPictures.h"

#include "engine/assets/AssetKit.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(GalleryPictures);

void GalleryPictures::ShowPictures(const std::string& prefix) {
  while (_grid->ChildCount() > 0) engine::DestroyNow(_grid->Child(0)->SceneObject());
  for (const std::string& name : engine::AssetKit::BundleNames()) {
    if (!name.starts_with(prefix) || name.ends_with("--small")) continue;
    engine::Ref<ImageLoader> cell = engine::Clone(_cellTemplate, _grid);
    cell->Initialization();
    cell->Load(name);
  }
  // Also clears an earlier message when pictures were found.
  Page().Say(_grid->ChildCount() == 0 ? _emptyText : "");
}
