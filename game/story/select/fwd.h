/*
 * Declares the episode selection types by name, so that headers can refer to them without
 * including their definitions.
 */
#pragma once
#include "game/net/records/fwd.h"

class EpisodeGroupHeading;
class EpisodeReadAllRewardPopup;
class EpisodeSelectController;
class EpisodeSelectData;
class EpisodeSelectPanelBase;
class EpisodeSelectScreen;
class EpisodeSelectWindow;
class EpisodeTitleCellView;
class EpisodeTitleScroller;

using EpisodeRecord = engine::Rec<CorvaneServer::EpisodeEpisodeResponse>;
