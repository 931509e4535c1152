/*
 * Keeps the web pages by path and helps to write their text. A page enters when its WebPage object
 * is constructed, and Find gives a pointer to that entry.
 */
#include "server/core/WebPage.h"

#include <map>

#include "server/core/Call.h"
#include "server/core/World.h"

namespace server {
namespace {

// Made at the first call, so that global WebPage objects of other source files can register
// whatever the order of their construction.
std::map<std::string, WebPage::Definition, std::less<>>& WebPages() {
  static std::map<std::string, WebPage::Definition, std::less<>> pages;
  return pages;
}

}  // namespace

WebPage::WebPage(Definition definition) { WebPages().emplace(definition.Path, definition); }

const WebPage::Definition* WebPage::Find(std::string_view path) {
  auto found = WebPages().find(path);
  return found == WebPages().end() ? nullptr : &found->second;
}

std::string StyledPage(Call& call, std::string_view body) {
  constexpr std::string_view place = "{server}";
  std::string page = call.Catalogue.Page("core/page_head") + call.Catalogue.WithNumbers(body);
  for (size_t at = 0; (at = page.find(place, at)) != page.npos;) page.replace(at, place.size(), call.World.Address);
  return page;
}

std::string EscapeHtml(std::string_view text) {
  // The brace is among them so that a player's text cannot form a place such as "{server}". "<"
  // becomes "&#60;".
  constexpr std::string_view special = "&<>\"'{";
  std::string escaped;
  for (char c : text) escaped += special.find(c) == special.npos ? std::string(1, c) : "&#" + std::to_string(c) + ";";
  return escaped;
}

std::string QueryValue(std::string_view query, std::string_view key) {
  // With "&" at both ends the first and last pairs look like the others, and "Id" is not found
  // inside "userId=7".
  std::string pairs = "&" + std::string(query) + "&", start = "&" + std::string(key) + "=";
  size_t at = pairs.find(start);
  if (at == pairs.npos) return "";
  at += start.size();
  return pairs.substr(at, pairs.find('&', at) - at);
}

}  // namespace server
