#pragma once
#include "engine/reflect/Fields.h"
#include "game/net/fwd.h"

struct EmptyRequest {
  FIELDS()
};

// What came of one call: the answer, absent when an error was ignored or the answer could not be read, and the request
// that was sent.
template <class TRequest, class TResponse>
struct ApiResult {
  engine::Rec<TResponse> Response;
  TRequest Request;
};
