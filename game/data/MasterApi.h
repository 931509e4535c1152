/*
 * Offers the server calls for raw master tables, all together or singly.
 */
#pragma once
#include "game/net/ApiBase.h"

class MasterApi : public ApiBase {
public:
  ApiCall<CorvaneServer::MasterGetRawAllResponse> GetRawAll();
  // Folder and name: "Guide/home".
  ApiCall<CorvaneServer::MasterGetRawResponse> GetRaw(const std::string& file);
};
