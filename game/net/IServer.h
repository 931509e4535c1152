#pragma once
#include "game/core/define/Framework.h"
#include "game/net/ApiCall.h"
#include "game/net/ISerializer.h"

// What API facades post through: Server, or the local answers of MockServer. The path is a Define::Api constant, the
// time-out counts in seconds.
class IServer {
public:
  static constexpr int DefaultTimeout = Corvane::Framework::Define::Net::Timeout;

  virtual ~IServer() = default;

  template <class TRequest, class TResponse = CorvaneServer::Response>
  PostedCall<TRequest, TResponse> PostWithApiRequest(const std::shared_ptr<ApiRequest>& apiRequest,
                                                     const std::string& apiActionName, const TRequest& rawData,
                                                     int timeout = DefaultTimeout) {
    auto write = [rawData](const ISerializer& serializer) { return serializer.ToJson(rawData); };
    auto ticket = std::make_shared<ApiTicket>();
    Call call{apiRequest, apiActionName, write, timeout, {}, ticket};
    if constexpr (!std::is_same_v<TResponse, CorvaneServer::Response>) {
      call.Read = [](const ISerializer& serializer, const std::string& body) -> std::shared_ptr<void> {
        return std::make_shared<TResponse>(serializer.Deserialize<TResponse>(body));
      };
    }
    Enqueue(std::move(call));
    return {ticket, rawData};
  }
  template <class TRequest, class TResponse = CorvaneServer::Response>
  PostedCall<TRequest, TResponse> Post(const std::string& apiActionName, const TRequest& rawData,
                                       int timeout = DefaultTimeout) {
    return PostWithApiRequest<TRequest, TResponse>(nullptr, apiActionName, rawData, timeout);
  }
  PostedCall<EmptyRequest, CorvaneServer::Response> PostWithApiRequest(const std::shared_ptr<ApiRequest>& apiRequest,
                                                                       const std::string& apiActionName,
                                                                       int timeout = DefaultTimeout);
  PostedCall<EmptyRequest, CorvaneServer::Response> Post(const std::string& apiActionName,
                                                         int timeout = DefaultTimeout);

protected:
  struct Call {
    std::shared_ptr<::ApiRequest> ApiRequest;  // null: a new one
    std::string ActionName;
    std::function<std::string(const ISerializer&)> Write;  // the request
    int Timeout;                                           // seconds
    // Of an answer that is not the envelope; the envelope is read, applied and checked for errors by the server itself.
    std::function<std::shared_ptr<void>(const ISerializer&, const std::string& body)> Read;
    std::shared_ptr<ApiTicket> Ticket;
  };
  // Finishes the ticket sooner or later, whatever happens; with an answer never inside the call.
  virtual void Enqueue(Call call) = 0;
};
