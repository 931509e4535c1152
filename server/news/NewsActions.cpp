/*
 * Serves the news articles, the topics behind two tabs, and the counts of what a player has not
 * yet seen. Articles and topics are rows of the catalogue, while SeenNews keeps for each player
 * the ids already seen. Asking for the article list marks the running articles, and ReadTopics
 * marks a tab; opening one article or a topics page marks nothing. The badge on the home screen
 * adds up what is left of both.
 */
#include <algorithm>
#include <map>

#include "game/core/define/Api.h"
#include "game/net/records/Common.h"
#include "game/net/records/Home.h"
#include "game/net/records/Information.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/WebPage.h"
#include "server/core/player/HomeButtons.h"

// The title asks for the news too: then there is no player, nothing is unread and nothing is marked.
namespace server {
namespace {

struct ArticleRow {
  int Id = 0;
  InformationIconKind Icon{};
  std::string Title;
  std::vector<int> Weekdays;  // on which it runs, 0 for Sunday; empty: always

  const std::string& Body(const Catalogue& catalogue) const {
    // The text is kept apart from the row: the article with id 3 has its body in the page
    // "news/articles/3".
    return catalogue.Page("news/articles/" + std::to_string(Id));
  }
  bool IsRunning(const Call& call) const {
    // With Weekdays {0, 6} an article runs on Saturdays and Sundays and is neither listed nor
    // counted on the other days.
    return Weekdays.empty() || std::ranges::count(Weekdays, call.Now.DayOfWeek()) > 0;
  }
  void Check(const Catalogue& catalogue) const { catalogue.WithNumbers(Body(catalogue)); }
  FIELDS(Id, Icon, Title, Weekdays)
};
const Table<ArticleRow> articleTable("news/articles");

constexpr const char* RelatedTab = "misc";
constexpr const char* TopicsTab = "banner";

// A piece of the page behind a tab.
struct TopicRow {
  std::string Id;
  std::string Tab;
  std::string Picture, Title, Text;
  std::string Link;  // a path of this server

  void Check(const Catalogue& catalogue) const {
    // Topics are picked by comparing Tab with these two names, so a row with another name would
    // appear on no page and in no count.
    Require(Tab == RelatedTab || Tab == TopicsTab, "there is no such tab");
    catalogue.WithNumbers(Text);
  }
  FIELDS(Id, Tab, Picture, Title, Text, Link)
};
const Table<TopicRow> topicTable("news/topics");

struct SeenNews {
  // The key alone is the mark: the counts ask whether an id is there and do not look at the value.
  std::map<std::string, bool> Articles, Topics;  // by id
  FIELDS(Articles, Topics)
};

std::vector<const ArticleRow*> UnseenArticles(Call& call) {
  std::vector<const ArticleRow*> unseen;
  for (const ArticleRow& row : call.Catalogue.All<ArticleRow>()) {
    // HasPlayer comes before Mine, so without a login no player's data is asked for and the result
    // is empty.
    if (!call.HasPlayer() || !row.IsRunning(call)) continue;
    if (!call.Mine<SeenNews>().Articles.contains(std::to_string(row.Id))) unseen.push_back(&row);
  }
  return unseen;
}

int UnreadTopics(Call& call, std::string_view tab) {
  return static_cast<int>(std::ranges::count_if(call.Catalogue.All<TopicRow>(), [&](const TopicRow& row) {
    return row.Tab == tab && call.HasPlayer() && !call.Mine<SeenNews>().Topics.contains(row.Id);
  }));
}

// The list has no marks for single articles, so all that it shows count as seen.
InformationGetInformationListResponse ListArticles(Call& call) {
  // Articles that do not run today get no mark and become unread on their first day. A marked one
  // stays seen when its weekday comes round again. Without a player there is nothing to loop over,
  // so Edit is not reached.
  for (const ArticleRow* row : UnseenArticles(call)) call.Edit<SeenNews>().Articles[std::to_string(row->Id)] = true;
  InformationGetInformationListResponse list;
  for (const ArticleRow& row : call.Catalogue.All<ArticleRow>()) {
    if (row.IsRunning(call)) list.InformationList.emplace_back().Edit() = {row.Id, row.Title, row.Icon};
  }
  return list;
}

// Also one that has ended since it was listed.
InformationGetInformationDescriptionByIdResponse ReadArticle(
    Call& call, const InformationGetInformationDescriptionByIdRequest& request) {
  const ArticleRow& row = call.Catalogue.Get<ArticleRow>(request.Id);
  return {StyledPage(call, "<h1>" + row.Title + "</h1>" + row.Body(call.Catalogue))};
}

SubContentsGetSubContentsUnreadCountResponse CountUnreadTopics(Call& call) {
  // The related tab comes first, then the topics tab. A count of zero becomes an empty text, not
  // "0".
  return {BadgeText(UnreadTopics(call, RelatedTab)), BadgeText(UnreadTopics(call, TopicsTab))};
}

void ReadTopics(Call& call, const SubContentsReadSubContentsRequest& request) {
  for (const TopicRow& row : call.Catalogue.All<TopicRow>()) {
    // A tab name that no row has marks nothing and is not refused.
    if (row.Tab == request.SubContentsTab && call.HasPlayer()) call.Edit<SeenNews>().Topics[row.Id] = true;
  }
}

// As none of these needs a login, a function listed here has to ask HasPlayer before it uses Mine
// or Edit.
const ActionTable newsActions{
    {Define::Api::InformationAction::GetInformationList, ListArticles, {.NeedsLogin = false}},
    {Define::Api::InformationAction::GetInformationDescriptionById, ReadArticle, {.NeedsLogin = false}},
    {Define::Api::SubContents::GetSubContentsUnreadCount, CountUnreadTopics, {.NeedsLogin = false}},
    {Define::Api::SubContents::ReadSubContents, ReadTopics, {.NeedsLogin = false}},
};

void SetNewsBadge(Call& call, HomeButtonsResponse& buttons) {
  // One unseen article and four unread topics give a badge of "5".
  int unread = static_cast<int>(UnseenArticles(call).size());
  buttons.Information.Edit().BadgeText =
      BadgeText(unread + UnreadTopics(call, RelatedTab) + UnreadTopics(call, TopicsTab));
}
const OnHomeButtons newsBadge(SetNewsBadge);

std::string WriteTopics(Call& call, std::string_view tab) {
  std::string body;
  for (const TopicRow& row : call.Catalogue.All<TopicRow>()) {
    if (row.Tab != tab) continue;
    // A topic without a link passes an empty text, so the fourth place in the "news.topic"
    // template stays blank.
    std::string link = row.Link.empty() ? "" : call.Catalogue.Text("news.link", {row.Link});
    body += call.Catalogue.Text("news.topic", {row.Picture, row.Title, row.Text, link});
  }
  return StyledPage(call, body);
}

const WebPage relatedPage({"SubContents/Misc", [](Call& call) { return WriteTopics(call, RelatedTab); }});
const WebPage topicsPage({"SubContents/Banner", [](Call& call) { return WriteTopics(call, TopicsTab); }});
const WebPage comicPage({"SubContents/Comic",
                         [](Call& call) { return StyledPage(call, call.Catalogue.Page("news/comic")); }});
const WebPage castPage({"SubContents/Cast",
                        [](Call& call) { return StyledPage(call, call.Catalogue.Page("news/cast")); }});

}  // namespace
}  // namespace server
