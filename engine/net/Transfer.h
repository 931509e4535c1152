#pragma once
#include <atomic>
#include <memory>
#include <string>
#include <vector>

#include "engine/net/WebRequest.h"

namespace engine::detail {

struct WebAnswer {
  std::string Error;
  int Code = 0;
  WebHeaders Headers;
  std::string Body;
};

// One request on its way.
struct Transfer {
  // Set before the start, then only read.
  std::string Verb;
  std::string Url;
  std::string Body;
  WebHeaders Headers;
  size_t SizeLimit = SIZE_MAX;
  int64_t AskedIn = 0;  // frame
  int64_t Place = 0;    // among all questions

  std::atomic<float> Uploaded = 0;
  std::atomic<float> Downloaded = 0;

  // Belongs to the thread that makes it until IsDone, which only the game thread touches.
  WebAnswer Answer;
  bool IsDone = false;
};

// Sets IsDone with the arrivals of a frame after the one that asked.
void Deliver(std::shared_ptr<Transfer> transfer);

}  // namespace engine::detail
