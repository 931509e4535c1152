/*
 * Declares the chapter cell with the members that EpisodeGroupScroller expects of its cell type.
 */
#pragma once
#include "engine/ui/ListView.h"
#include "game/story/select/groups/EpisodeGroupCellData.h"
#include "game/widgets/fwd.h"

class EpisodeChapterCellView : public engine::ListCell {
public:
  using Row = EpisodeChapterCellData;

  engine::Ref<ToggleButton> SelectChapterButton;
  /* Shared with the scroller, so a changed selection is visible here at the next refresh. */
  std::shared_ptr<Row> CellData;
  engine::SubscriptionSlot OnClickDisposable;

  /* Chapter id "3" gives "ui--story--chapter--3". Being static, it needs no cell. */
  static std::string PictureOf(const std::string& chapterId) { return "ui--story--chapter--" + chapterId; }

  const engine::Ref<ToggleButton>& Toggle() const { return SelectChapterButton; }
  void SetData(const std::shared_ptr<Row>& data);
  void RefreshCellView() override;

private:
  engine::Ref<engine::TextGraphic> _nameText, _numberText;
  engine::Ref<engine::SceneObject> _lockImage, _unreadMark;
  engine::Ref<ImageLoader> _picture;
  FIELDS_ON(ListCell, SelectChapterButton, _nameText, _numberText, _lockImage, _unreadMark, _picture)
};
