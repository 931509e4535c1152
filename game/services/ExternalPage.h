#pragma once
#include <string>

// Pages outside of the game: support, the store, reviews. Their addresses stand in the installation's settings.
namespace ExternalPage {

// Opens the player's browser and returns whether it could. A path is a page of the game server, which the game shows
// itself. Where the settings name no site, the player reads that.
bool Open(const std::string& url);

}  // namespace ExternalPage
