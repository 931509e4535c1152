/*
 * Turns a server response into a notice whose type fits its kind. The responses share one record,
 * so each struct copies just the fields it shows and gives them names of their own.
 * EpisodeReleaseManager picks the struct and queues it by its base; EpisodeReleaseScreen casts it
 * back.
 */
#pragma once
#include "game/net/records/CommonResponse.h"

// One notice that episodes have been released.
struct IEpisodeReleaseContent {
  // The constructors take a response of whatever kind, so the kind need not match the struct. The
  // screen therefore checks both.
  CorvaneServer::EpisodeReleaseKind EpisodeReleaseKind;

  explicit IEpisodeReleaseContent(const CorvaneServer::CommonEpisodeReleaseResponse& response)
      : EpisodeReleaseKind(response.EpisodeReleaseKind) {}
  // A virtual member is what lets the screen use dynamic_cast.
  virtual ~IEpisodeReleaseContent() = default;
};

// By a new character.
struct EpisodeReleaseCharaContent : IEpisodeReleaseContent {
  std::string CharacterName;
  std::string FigureAssetName;

  explicit EpisodeReleaseCharaContent(const CorvaneServer::CommonEpisodeReleaseResponse& response)
      : IEpisodeReleaseContent(response), CharacterName(response.Name), FigureAssetName(response.AssetName1) {}
};

// By the level of a bond.
struct EpisodeReleaseKizunaContent : IEpisodeReleaseContent {
  std::string CharacterName;
  std::string EpisodeTitle;
  // The same Level of the response is the dress's level in the struct below.
  int KizunaLevel;

  explicit EpisodeReleaseKizunaContent(const CorvaneServer::CommonEpisodeReleaseResponse& response)
      : IEpisodeReleaseContent(response),
        CharacterName(response.Name),
        EpisodeTitle(response.Title),
        KizunaLevel(response.Level) {}
};

// By the level of a dress.
struct EpisodeReleaseDressContent : IEpisodeReleaseContent {
  std::string DressName;
  int Level;
  std::string EpisodeTitle;

  explicit EpisodeReleaseDressContent(const CorvaneServer::CommonEpisodeReleaseResponse& response)
      : IEpisodeReleaseContent(response),
        DressName(response.Name),
        Level(response.Level),
        EpisodeTitle(response.Title) {}
};
