#pragma once

// Whether the player may be asked for a store review, which the server decides.
class ReviewManager {
public:
  static ReviewManager& Instance();

  bool CanReview = false;
};
