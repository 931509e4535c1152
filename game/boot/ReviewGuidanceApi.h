/*
 * Declares the call that reports how the review questions ended.
 */
#pragma once
#include "game/net/ApiBase.h"

class ReviewGuidanceApi : public ApiBase {
public:
  ApiCall<> Answer(const CorvaneServer::ReviewGuidanceAnswerRequest& request) const;
};
