#pragma once
#include "engine/stream/Stream.h"
#include "game/net/ApiResult.h"
#include "game/net/ISerializer.h"

// What API facades post through: Server, or the local answers of MockServer. The path is a Define::Api constant, the
// time-out counts in seconds. Each call speaks at most once; one that the server drops never speaks and never ends.
class IServer {
public:
  virtual ~IServer() = default;

  template <class TRequest, class TResponse = CorvaneServer::Response>
  engine::Stream<ApiResult<TRequest, TResponse>> PostWithApiRequest(const std::shared_ptr<ApiRequest>& apiRequest,
                                                                    const std::string& apiActionName,
                                                                    const TRequest& rawData, int timeout) {
    auto write = [rawData](const ISerializer& serializer) { return serializer.ToJson(rawData); };
    Call call{apiRequest, apiActionName, write, timeout, {}};
    if constexpr (!std::is_same_v<TResponse, CorvaneServer::Response>) {
      call.Read = [](const ISerializer& serializer, const std::string& body) -> std::shared_ptr<void> {
        return std::make_shared<TResponse>(serializer.Deserialize<TResponse>(body));
      };
    }
    return Enqueue(std::move(call)).Select([rawData](const std::shared_ptr<void>& answer) {
      ApiResult<TRequest, TResponse> result{{}, rawData};
      result.Response.Adopt(answer);
      return result;
    });
  }
  template <class TRequest, class TResponse = CorvaneServer::Response>
  engine::Stream<ApiResult<TRequest, TResponse>> Post(const std::string& apiActionName, const TRequest& rawData,
                                                      int timeout) {
    return PostWithApiRequest<TRequest, TResponse>(nullptr, apiActionName, rawData, timeout);
  }
  engine::Stream<ApiResult<>> PostWithApiRequest(const std::shared_ptr<ApiRequest>& apiRequest,
                                                 const std::string& apiActionName, int timeout) {
    return PostWithApiRequest(apiRequest, apiActionName, EmptyRequest(), timeout);
  }
  engine::Stream<ApiResult<>> Post(const std::string& apiActionName, int timeout) {
    return Post(apiActionName, EmptyRequest(), timeout);
  }

protected:
  struct Call {
    std::shared_ptr<::ApiRequest> ApiRequest;  // null: a new one
    std::string ActionName;
    std::function<std::string(const ISerializer&)> Write;  // the request
    int Timeout;                                           // seconds
    // Of an answer that is not the envelope; the envelope is read, applied and checked for errors by the server itself.
    std::function<std::shared_ptr<void>(const ISerializer&, const std::string& body)> Read;
  };
  // The answer record, null when its failure was ignored or it could not be read.
  virtual engine::Stream<std::shared_ptr<void>> Enqueue(Call call) = 0;
};
