#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

// Shows the picture of every download that has one of the tags, each on a tile.
class DownloadGallery : public CorvaneBehaviour {
public:
  void OnShow() override;

private:
  void AddTiles();

  std::vector<std::string> _tags;
  engine::Ref<engine::SceneObject> _tileTemplate;
  engine::Ref<engine::Transform> _grid;
  engine::SubscriptionSlot _waitForIndex;
  FIELDS_ON(CorvaneBehaviour, _tags, _tileTemplate, _grid)
};
