/*
 * Joins the category tabs, the banner and the mission rows to MissionData. OnShow asks for the
 * categories, and when they arrive the popup keeps the current one or takes the first, then
 * requests its missions. A tapped tab takes the same way through Choose, but clears the old
 * missions first. The missions come back through MissionList to SetMissions, which fills the rows
 * and the button for receiving all. After a receipt the controller loads the categories again, so
 * the same path refreshes everything.
 */
#include "game/services/mission/MissionPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/core/StringExtensions.h"
#include "game/services/mission/MissionCategoryScroller.h"
#include "game/services/mission/MissionController.h"
#include "game/services/mission/MissionData.h"
#include "game/services/mission/MissionItemScroller.h"
#include "game/services/mission/MissionPopupScreen.h"
#include "game/services/mission/MissionWindow.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(MissionPopup);

void MissionPopup::OnInitialization() {
  // The scrollers need their root window by the time they are initialized: the category scroller
  // gets MissionData from it.
  SetParentAndRootAndInitializationUis(*this,
                                       {_categoryScroller, _itemScroller, _bannerImageLoader, _allReceiveButton});
  // Taps refresh, so the missions of the category just left do not stand under the new one's
  // header.
  _categoryScroller->OnChosenAsObservable().Subscribe(*this, [this](const auto& category) { Choose(*category, true); });
  _allReceiveButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { engine::Start(*this, ReceiveAll()); });
  Window().MissionData()->MissionList.Subscribe(*this, [this](const auto& list) { SetMissions(list); });
}

void MissionPopup::OnShow() {
  MissionData& data = *Window().MissionData();
  // Outside event mode the header keeps the text it already has.
  if (data.IsEventMode) _headerText->SetText(data.IsChallenge ? "チャレンジミッション" : "イベントミッション");
  ShowUis({_categoryScroller, _itemScroller, _allReceiveButton});
  // Only now, since categories start the next request, and an opener sets them before it has named the current one.
  Window().MissionController()->GetCategoryList();
  _categories.Subscribe(data.CategoryList, *this, [this](const auto& list) {
    // The list is absent until the first answer, and then there is nothing to choose from yet.
    if (list.Has()) SetCategories(*list);
  });
}

MissionWindow& MissionPopup::Window() const { return *engine::As<MissionWindow>(RootWindow); }

void MissionPopup::SetCategories(const CorvaneServer::MissionGetMissionCategoryListResponse& list) {
  // Without categories no missions are requested, so the notice is shown from here and not by
  // SetMissions.
  if (list.MissionCategoryList.empty()) return _emptyObject->SetActive(true);
  // After a reload the player stays on the same category, if the new list still holds it.
  MissionData::Category current = Window().MissionData()->CurrentCategory();
  // No refresh here: after a receipt the old rows stay in view until the new ones arrive.
  Choose(current.Has() ? *current : *list.MissionCategoryList.front(), false);
  // Comes after Choose, which sets the current category that the tabs compare themselves with as
  // they are filled.
  _categoryScroller->SetCategoryData(list);
}

void MissionPopup::Choose(const CorvaneServer::MissionCategoryResponse& category, bool withRefresh) {
  Window().MissionController()->GetMissionList(category, withRefresh);
  SetHeaderContents(category);
}

void MissionPopup::SetHeaderContents(const CorvaneServer::MissionCategoryResponse& category) {
  engine::Ref<engine::SceneObject> banner = _bannerImageLoader->SceneObject();
  banner->SetActive(!category.HeaderAssetName.empty());
  // The last callback hides the banner again when its picture cannot be loaded.
  _bannerImageLoader->Load(category.HeaderAssetName, engine::Callback(),
                           {*this, [banner] { banner->SetActive(false); }});
  // The dates are shown only if both are given; with one of them empty the whole container is
  // hidden.
  _dateContainer->SetActive(!category.EndDateTime.empty() && !category.ReceivableEndDateTime.empty());
  _endDateText->SetText("ミッション終了 : " + category.EndDateTime + "まで");
  _receiveEndDateText->SetText("報酬受け取り可能 : " + category.ReceivableEndDateTime + "まで");
}

void MissionPopup::SetMissions(const engine::Rec<CorvaneServer::MissionGetMissionListResponse>& list) {
  _itemScroller->SetItemData(*list);
  // An absent list means that the answer is still awaited, so the notice for an empty one must
  // stay off.
  _emptyObject->SetActive(list.Has() && list->MissionList.empty());
  // Counts missions that are finished and not yet paid: of one open, one finished and one already
  // received, it counts 1.
  auto receivable =
      std::ranges::count_if(list->MissionList, [](auto& mission) { return mission->IsClear && !mission->IsGotReward; });
  _allReceiveButton->SetInteractable(receivable > 0);
  _receivableText->SceneObject()->SetActive(list.Has());
  // Puts the count in place of {0} in the format; with none to receive, the other text is used as
  // it stands.
  _receivableText->SetText(receivable > 0
                               ? StringExtensions::Replace(_receivableFormat, "{0}", std::to_string(receivable))
                               : _nothingReceivableText);
}

engine::Routine MissionPopup::ReceiveAll() {
  // The lock is a local of the routine, so it holds the button through the wait and lets go when
  // the routine ends. It keeps a second tap from sending the request twice.
  Hold lock = Hold::Button(_allReceiveButton);
  auto received = co_await Window().MissionController()->ReceiveAll();
  Window().MissionPopupScreen()->ShowRewards(received->ItemList);
}
