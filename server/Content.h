#pragma once
#include <map>
#include <string>
#include <vector>

#include "game/net/records/Account.h"
#include "game/net/records/Errors.h"
#include "game/net/records/Tutorial.h"

namespace server {

// What content/Server holds: all that players read from the server and none of them changes.
class Content {
public:
  // Throws std::runtime_error with the file that is missing or wrong.
  explicit Content(const std::string& folder);

  std::map<std::string, std::string> Tables;  // CSV by folder and name: "Text/card"
  CorvaneServer::LoadingGetTipsListResponse Tips;
  std::vector<CorvaneServer::GuideResponse> GuideList;
  std::vector<CorvaneServer::DirectMessageResponse> DirectMessageList;
  std::map<CorvaneServer::ErrorCodeKind, std::string> ErrorMessages;
  std::string Terms, Maintenance, AccountLocked;  // pages in HTML
  std::string Newcomer;                           // the PlayerState of a new player as JSON
};

}  // namespace server
