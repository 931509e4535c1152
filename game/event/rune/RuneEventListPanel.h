#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/fwd.h"
#include "game/quest/QuestPart.h"
#include "game/widgets/fwd.h"

class EventQuestListScrollerPanel;
class RuneEventWindow;

// A tab for each chapter that the layout has room for, and the stages of the current one.
class RuneEventListPanel : public QuestPart<SimplePanel, RuneEventWindow> {
public:
  struct ChapterToggleHolder {
    engine::Ref<ToggleButton> Toggle;
    engine::Ref<engine::TextGraphic> ToggleText;
    engine::Rec<CorvaneServer::RuneEventChapterResponse> ChapterData;
    FIELDS(Toggle, ToggleText)
  };

  void OnInitialization() override;
  void OnShow() override;
  void SetData(const CorvaneServer::RuneEventTopResponse& top);
  // The player has chosen another one.
  engine::Stream<> OnChapterChangedAsObservable() const { return _chapterChanged; }

private:
  void Choose(const ChapterToggleHolder& chosen);

  engine::Ref<EventQuestListScrollerPanel> _questScrollerPanel;
  std::vector<ChapterToggleHolder> _toggleList;
  engine::Subject<> _chapterChanged;

  FIELDS_ON(SimplePanel, _questScrollerPanel, _toggleList)
};
