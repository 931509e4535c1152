/*
 * Lets the player pick arena rank categories and sends a user search with the picked ones. A
 * single holder list ties each toggle to its category id and to a flag saying whether the last
 * search used it. OnInitialization fills that list, OnShow sets the toggles from it, and Search
 * writes the flags back and sends the request once the popup has hidden.
 */
#include "game/team/recruit/UserFilterPopup.h"

#include "game/core/define/Team.h"
#include "game/net/records/Teams.h"
#include "game/team/TeamController.h"
#include "game/team/TeamWindow.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(UserFilterPopup);

namespace {

// That of its first rank.
std::string CategoryEmblem(const std::string& categoryId) { return "ui--sabbath--rank--" + categoryId + "_1"; }

}  // namespace

void UserFilterPopup::OnInitialization() {
  using namespace Define::Team::SabbathRankCategoryId;
  _sabbathRankToggleHolderList = {{BiginnerButton, Beginner},
                                  {NormalButton, Normal},
                                  {BronzeButton, Bronze},
                                  {SilverButton, Silver},
                                  {GoldButton, Gold}};
  for (auto& holder : _sabbathRankToggleHolderList) {
    holder.Button->Initialization();
    // The emblem goes into the first ImageLoader below the button, so each toggle needs at least
    // one there.
    holder.Button->SceneObject()->GetBelow<ImageLoader>().front()->Load(CategoryEmblem(holder.SabbathRankCategoryId));
  }
  OkButton->Initialization();
  OkButton->OnClickAsObservable().Subscribe(*this, [this] { Search(); });
}

void UserFilterPopup::OnShow() {
  using enum ToggleButton::ToggleButtonState;
  OkButton->Show();
  for (auto& holder : _sabbathRankToggleHolderList) {
    holder.Button->Show();
    // Toggles changed without pressing OkButton are forgotten here, because only Search writes
    // WasSearched.
    holder.Button->SetState(holder.WasSearched ? Selected : Default);
  }
}

void UserFilterPopup::Search() {
  CorvaneServer::TeamUserSearchRequest search;
  for (auto& holder : _sabbathRankToggleHolderList) {
    holder.WasSearched = holder.Button->State() == ToggleButton::ToggleButtonState::Selected;
    if (holder.WasSearched) search.SabbathRankCategoryList.push_back(holder.SabbathRankCategoryId);
  }
  engine::Ref<TeamWindow> window = TeamWindow::Of(*this);
  // Both captures are by value, since the locals may be gone when the callback runs.
  Hide({*this, [window, search] { window->TeamController()->GetUserList(search, window->OnError()); }});
}
