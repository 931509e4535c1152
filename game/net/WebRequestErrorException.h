#pragma once
#include <exception>
#include <map>

#include "engine/net/WebRequest.h"
#include "game/net/fwd.h"

namespace Corvane::Framework {

// Why a transfer failed. The request can be read only inside the error handler.
class WebRequestErrorException : public std::exception {
public:
  explicit WebRequestErrorException(const engine::Ref<engine::WebRequest>& request);
  // For an answer that arrived whole and was of no use.
  WebRequestErrorException(std::string reason, int statusCode, engine::WebHeaders responseHeaders,
                           const engine::Ref<engine::WebRequest>& request);

  // "Request timeout", "HTTP/1.1 404 Not Found" or what else went wrong.
  const std::string& RawErrorMessage() const { return _rawErrorMessage; }
  bool HasResponse() const { return _statusCode != 0; }
  const std::string& Text() const { return _text; }
  int StatusCode() const { return _statusCode; }
  const engine::WebHeaders& ResponseHeaders() const { return _responseHeaders; }
  const engine::Ref<engine::WebRequest>& Request() const { return _request; }
  // With the text of the answer, if any.
  std::string ToString() const;
  const char* what() const noexcept override { return _rawErrorMessage.c_str(); }

private:
  std::string _rawErrorMessage;
  std::string _text;
  int _statusCode;
  engine::WebHeaders _responseHeaders;
  engine::Ref<engine::WebRequest> _request;
};

}  // namespace Corvane::Framework
