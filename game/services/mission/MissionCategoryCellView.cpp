/*
 * Fills one category tab. SetData puts in the name, icon and badge and readies the toggle button;
 * SetChoice then joins it to the group, marks whether it is the current one and connects its
 * click.
 */
#include "game/services/mission/MissionCategoryCellView.h"

#include "engine/text/TextGraphic.h"
#include "game/net/records/Missions.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/button/ToggleButtonGroup.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(MissionCategoryCellView);

void MissionCategoryCellView::SetData(const CorvaneServer::MissionCategoryResponse& category) {
  _toggleButton->Initialization();
  _toggleButton->Show();
  _categoryNameText->SetText(category.MissionName);
  _iconLoader->Load(category.IconAssetName);
  _badgeText->SetText(std::to_string(category.BadgeCount));
  // A count of 0 hides the badge, while a count of 3 shows it.
  _badgeObject->SetActive(category.BadgeCount != 0);
}

void MissionCategoryCellView::SetChoice(const engine::Ref<ToggleButtonGroup>& group, bool isSelected,
                                        engine::Callback onClick) {
  _toggleButton->SetGroup(group);
  _toggleButton->SetState(isSelected ? ToggleButton::ToggleButtonState::Selected
                                     : ToggleButton::ToggleButtonState::Default);
  // The subscription sits in the cell's slot because a cell can be filled again, and a click must
  // then not report the category it showed before.
  _onClickDisposable.Subscribe(_toggleButton->OnClickAsObservable(), *this, [onClick] { onClick(); });
}
