#pragma once
#include <string>
#include <string_view>

#include "server/core/fwd.h"

namespace server {

// What a browser or a web view gets at a path, without a login and without changing anything:
//   const WebPage comicPage({.Path = "SubContents/Comic", .Write = WriteComic});
// The query is the call's Parameter. A refusal is "not found".
class WebPage {
public:
  struct Definition {
    std::string Path;
    std::string (*Write)(Call&) = nullptr;
    bool IsForDevelopment = false;  // other servers don't know it
  };

  explicit WebPage(Definition definition);
  // Null for a path without a page.
  static const Definition* Find(std::string_view path);
};

// A whole page in the game's style. In the body "{server}" stands for the server's address; what is drawn in
// content/Server/Pictures lies at "{server}/pictures/NAME.png". "{card.places_price}" is a row of a numbers.csv.
std::string StyledPage(Call& call, std::string_view body);
// For a text of players.
std::string EscapeHtml(std::string_view text);
// "7" for "userId" in "userId=7&pf=a"; empty without that key.
std::string QueryValue(std::string_view query, std::string_view key);

}  // namespace server
