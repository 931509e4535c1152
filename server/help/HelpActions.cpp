/*
 * Serves the help pages: first the list of categories, then the items of the category the client
 * picked. Both come straight from catalogue tables, in the order of their rows, and nothing is
 * stored for the player.
 */
#include "game/core/define/Api.h"
#include "game/net/records/Information.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/WebPage.h"

namespace server {
namespace {

struct HelpCategoryRow {
  std::string Id, Name;
  std::string Icon;  // a download
  FIELDS(Id, Name, Icon)
};
const Table<HelpCategoryRow> helpCategoryTable("help/categories");

struct HelpItemRow {
  std::string Id, Category, Name;
  std::string Text;  // HTML
  // Both results are dropped. The calls are made for their failure, so that a bad category or text
  // shows when the table is checked and not when a player opens the page.
  void Check(const Catalogue& catalogue) const {
    catalogue.Get<HelpCategoryRow>(Category);
    catalogue.WithNumbers(Text);
  }
  FIELDS(Id, Category, Name, Text)
};
const Table<HelpItemRow> helpItemTable("help/items");

HelpGetCategoryListResponse ListHelpCategories(Call& call) {
  HelpGetCategoryListResponse list;
  for (const HelpCategoryRow& row : call.Catalogue.All<HelpCategoryRow>()) {
    list.CategoryList.emplace_back().Edit() = {row.Id, row.Icon, row.Name};
  }
  return list;
}

HelpGetItemListResponse ListHelpItems(Call& call, const HelpGetItemListRequest& request) {
  HelpGetItemListResponse list;
  for (const HelpItemRow& row : call.Catalogue.All<HelpItemRow>()) {
    // An unknown category is not refused: it matches no row and gives an empty list.
    if (row.Category != request.CategoryId) continue;
    list.ItemList.emplace_back().Edit() = {row.Id, row.Name, StyledPage(call, "<h1>" + row.Name + "</h1>" + row.Text)};
  }
  return list;
}

const ActionTable helpActions{
    {Define::Api::HelpAction::GetCategoryList, ListHelpCategories},
    {Define::Api::HelpAction::GetItemList, ListHelpItems},
};

}  // namespace
}  // namespace server
