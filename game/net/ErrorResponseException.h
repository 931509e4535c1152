#pragma once
#include <stdexcept>

#include "game/net/fwd.h"

// What a caller hears when its request did not get through.
class ErrorResponseException : public std::runtime_error {
public:
  explicit ErrorResponseException(const std::string& message = "",
                                  engine::Rec<CorvaneServer::ErrorResponse> errorResponse = {})
      : std::runtime_error(message), ErrorResponse(std::move(errorResponse)) {}

  engine::Rec<CorvaneServer::ErrorResponse> ErrorResponse;
};
