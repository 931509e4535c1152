#pragma once
#include "game/gallery/GalleryPage.h"
#include "game/widgets/fwd.h"

// The downloadable pictures of cards, characters and enemies.
class GalleryPictures : public GalleryCommands {
public:
  void OnStart() override { ShowPictures(_firstPrefix); }
  // All whose names begin so, but for the small twins.
  void ShowPictures(const std::string& prefix);

private:
  engine::Ref<engine::Transform> _grid;
  engine::Ref<ImageLoader> _cellTemplate;
  std::string _firstPrefix, _emptyText;
  FIELDS_ON(GalleryCommands, _grid, _cellTemplate, _firstPrefix, _emptyText, METHOD(ShowPictures))
};
