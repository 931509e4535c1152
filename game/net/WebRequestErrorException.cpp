/*
 * Builds the error of a failed transfer, either from the request itself or from a reason given by
 * the caller, and turns it into text.
 */
#include "game/net/WebRequestErrorException.h"

namespace Corvane::Framework {

// Copies the error, text, status and headers, so they outlast the time in which the request can be
// read.
WebRequestErrorException::WebRequestErrorException(const engine::Ref<engine::WebRequest>& request)
    : _rawErrorMessage(request->Error()),
      _text(request->Text()),
      _statusCode(request->ResponseCode()),
      _responseHeaders(request->Headers()),
      _request(request) {}

// Leaves the text empty, so ToString gives the reason alone.
WebRequestErrorException::WebRequestErrorException(std::string reason, int statusCode,
                                                   engine::WebHeaders responseHeaders,
                                                   const engine::Ref<engine::WebRequest>& request)
    : _rawErrorMessage(std::move(reason)),
      _statusCode(statusCode),
      _responseHeaders(std::move(responseHeaders)),
      _request(request) {}

std::string WebRequestErrorException::ToString() const {
  // The error "HTTP/1.1 404 Not Found" with the text "gone" gives "HTTP/1.1 404 Not Found gone".
  return _text.empty() ? _rawErrorMessage : _rawErrorMessage + " " + _text;
}

}  // namespace Corvane::Framework
