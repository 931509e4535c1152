#pragma once
#include <string>

// The portal's check of what players type. Send its answer to the game server in place of the text.
class InspectionApi {
public:
  struct InspectionApiResponse {
    std::string TextId;
    std::string Text;
    FIELDS(TextId, Text)
  };

  // Outside of the portal's page the text passes at once, as it is and without an id.
  engine::Stream<InspectionApiResponse> Create(const std::string& text) const {
    return engine::Just(InspectionApiResponse{.Text = text});
  }
};
