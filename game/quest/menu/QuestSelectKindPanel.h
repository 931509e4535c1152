#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/quest/QuestPart.h"

class QuestFirstScreenButton;

// The standing kinds of quests as buttons of the layout, and a banner for each event that runs.
class QuestSelectKindPanel : public QuestPart<SimplePanel> {
public:
  // True each time the buttons have been built, or there will be none.
  engine::BehaviourSubject<bool> DataSetSubject{false};

  void OnInitialization() override;
  void OnHide() override;
  void SetButtonListData(const engine::Rec<CorvaneServer::QuestSelectorGetQuestListResponse>& answer);

private:
  std::vector<engine::Ref<QuestFirstScreenButton>> _regularQuestButtons;
  engine::Ref<engine::Transform> _bannerButtonRoot;
  engine::Ref<QuestFirstScreenButton> _bannerButtonTemplate;
  engine::Ref<engine::SceneObject> _noBannerObject;
  std::vector<engine::Ref<QuestFirstScreenButton>> _bannerButtons;
  FIELDS_ON(SimplePanel, _regularQuestButtons, _bannerButtonRoot, _bannerButtonTemplate, _noBannerObject)
};
