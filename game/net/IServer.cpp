/*
 * Serves calls that send no data: both methods end in the template with an EmptyRequest, and Post
 * passes null so that a new ApiRequest is made.
 */
#include "game/net/IServer.h"

PostedCall<EmptyRequest, CorvaneServer::Response> IServer::PostWithApiRequest(
    const std::shared_ptr<ApiRequest>& apiRequest, const std::string& apiActionName, int timeout) {
  return PostWithApiRequest(apiRequest, apiActionName, EmptyRequest(), timeout);
}

PostedCall<EmptyRequest, CorvaneServer::Response> IServer::Post(const std::string& apiActionName, int timeout) {
  return PostWithApiRequest(nullptr, apiActionName, timeout);
}
