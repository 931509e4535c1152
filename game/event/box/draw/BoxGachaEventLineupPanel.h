/*
 * Declares the panel that lists a box's contents in cells made from a template.
 */
#pragma once
#include "game/event/box/BoxGachaEventData.h"
#include "game/framework/component/SimplePanel.h"

class BoxGachaEventItemCell;

// What one box holds: first the things that allow its change, then the others.
class BoxGachaEventLineupPanel : public SimplePanel {
public:
  void SetData(const BoxLineupRecord& lineup, bool isShowProgress);

private:
  engine::Ref<BoxGachaEventItemCell> _boxGachaItemTemplate;
  engine::Ref<engine::Transform> _resetItemRoot, _normalItemRoot;
  engine::Ref<engine::SceneObject> _resetItemInfoText;
  engine::Ref<engine::TextGraphic> _currentCountText;
  engine::Ref<engine::ScrollView> _scrollView;
  // SetData reads this but does not change it; it makes the cells tell what is left and mark what
  // has run out.
  bool _isShowRemainCount = false;
  // The cells of the last SetData, kept so that the next one can hide and close them.
  std::vector<engine::Ref<BoxGachaEventItemCell>> _itemList;

  FIELDS_ON(SimplePanel, _boxGachaItemTemplate, _resetItemRoot, _normalItemRoot, _resetItemInfoText, _currentCountText,
            _scrollView, _isShowRemainCount)
};
