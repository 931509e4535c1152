#pragma once

namespace CorvaneServer {
enum class ReviewGuidanceAnswerKind;
}

// Asks whether the player enjoys the game, and then for a review in the store or an opinion. The server says when.
class ReviewManager {
public:
  static ReviewManager& Instance();

  bool CanReview = false;

  // Begins the questions if they are due. The caller's popup then stays open beneath them.
  bool ShowAppInReview();
  void Answer(CorvaneServer::ReviewGuidanceAnswerKind kind);
};
