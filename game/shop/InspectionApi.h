#pragma once
#include <string>

// The portal's check of what players type. Send its answer to the game server in place of the text.
class InspectionApi {
public:
  struct CreateRequest {
    std::string Text;
    FIELDS(Text)
  };
  struct FetchRequest {
    std::string TextId;
    FIELDS(TextId)
  };
  struct InspectionApiResponse {
    std::string TextId;
    std::string Text;
    FIELDS(TextId, Text)
  };

  // What the page answers.
  engine::Subject<InspectionApiResponse> CompleteCreateTextSubject, CompleteFetchTextSubject;
  engine::Stream<InspectionApiResponse> CompleteCreateTextObservable() const { return CompleteCreateTextSubject; }
  engine::Stream<InspectionApiResponse> CompleteFetchTextObservable() const { return CompleteFetchTextSubject; }

  // Outside of the portal's page the text passes at once, as it is and without an id.
  engine::Stream<InspectionApiResponse> Create(const std::string& text) const {
    return engine::Just(InspectionApiResponse{.Text = text});
  }
  // Only the page answers this.
  engine::Stream<InspectionApiResponse> Fetch(const std::string& textId) const;
};
