#pragma once
#include "engine/object/Component.h"
#include "game/quest/fwd.h"
#include "game/widgets/fwd.h"

// Above the stages: the chapter's name and how far it is cleared, before the place of its battles.
class QuestChapterHeading : public engine::Component {
public:
  // Without stages the picture stays.
  void SetData(const QuestChapterRecord& chapter, const std::vector<QuestStageRecord>& stages);

private:
  engine::Ref<engine::TextGraphic> _numberText;  // may be missing
  engine::Ref<engine::TextGraphic> _nameText, _progressText;
  engine::Ref<engine::Image> _progressBar;
  engine::Ref<ImageLoader> _picture;
  FIELDS(_numberText, _nameText, _progressText, _progressBar, _picture)
};
