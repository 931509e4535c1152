#pragma once

// Spreads the numbers of one unit around it, so that those of hits in a row don't cover each other.
class HudScatter {
public:
  struct Rules {
    engine::Vec2 Range;         // width and height of the area
    float ThresholdY = 0;       // the least upright distance to the middle and to earlier places
    float ThresholdCenter = 0;  // twice the share of a quadrant that stays free towards the middle
    int RetryCount = 0;         // after that many further draws any place will do
  };

  // In the quadrant that has had the fewest; the first one anywhere.
  engine::Vec2 Next(const Rules& rules);

private:
  bool IsFree(float y, float threshold) const;

  std::array<int, 4> _uses{};  // upper right, upper left, lower right, lower left
  std::vector<float> _heights;
};
