/*
 * Runs the help popup as a chain of reactions to HelpData. Showing it fetches the categories;
 * their arrival leads to a chosen category, its id fetches the items, their arrival leads to a
 * chosen item, and its id shows the page. The scrollers write the ids and the controller the
 * lists, so a step is started by setting data.
 */
#include "game/services/help/HelpPopup.h"

#include "engine/text/page/PageView.h"
#include "game/framework/window/WindowBase.h"
#include "game/services/WebView.h"
#include "game/services/help/HelpCategoryScroller.h"
#include "game/services/help/HelpController.h"
#include "game/services/help/HelpData.h"
#include "game/services/help/HelpItemScroller.h"

REGISTER(HelpPopup);

void HelpPopup::OnInitialization() {
  _controller = RootWindow->GetController<HelpController>();
  _helpData = RootWindow->GetData<HelpData>();
  SetParentAndRootAndInitializationUis(*this, {_webView, _itemScroller, _categoryScroller});
  _webView->NativeWebView().SetOpenLinksInExternalBrowser(true);
  // Comes after the children's initialization because the callbacks use the scrollers and the web
  // view.
  SetSubScribe();
}

void HelpPopup::SetSubScribe() {
  _helpData->CategoryList.Subscribe(*this, [this](const auto& list) {
    if (list.Has()) _categoryScroller->SetCategoryData(*list);
  });
  _helpData->SelectedCategoryId.Subscribe(*this, [this](const std::string& categoryId) {
    // The controller empties the id after a failed request, so that the same category counts as a
    // change at the next tap. The empty id itself must not send a request.
    if (!categoryId.empty()) _controller->GetItemList(categoryId);
  });
  _helpData->ItemList.Subscribe(*this, [this](const auto& list) {
    if (!list.Has()) return;
    _webView->NativeWebView().Hide();  // the old page never stands beside the new list
    _itemScroller->SetHelpData(*list);
  });
  _helpData->SelectedItemId.Subscribe(*this, [this](const std::string& itemId) { ShowItem(itemId); });
}

void HelpPopup::OnShow() {
  ShowUis({_categoryScroller, _itemScroller, _webView});
  _controller->GetCategoryList();
}

// An id that is not in the list, such as the empty one set just before a new list, gives an empty
// page.
void HelpPopup::ShowItem(const std::string& itemId) {
  auto& items = _helpData->ItemList.Value()->ItemList;
  auto item = std::ranges::find_if(items, [&](auto& other) { return other->ItemId == itemId; });
  _webView->ShowHtml(item == items.end() ? "" : (*item)->Description);
}
