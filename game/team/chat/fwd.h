/*
 * Lets headers hold references to the chat's classes without including them, which keeps the
 * includes from forming circles. Code that uses a member still needs the full header.
 */
#pragma once
#include <vector>

#include "game/net/records/fwd.h"

// The classes of this folder; see game/framework/fwd.h.
class ChatController;
class ChatData;
class ChatInputPanel;
class ChatMessageInputPanel;
class ChatPostCellView;
class ChatPostPanel;
class ChatPostScroller;
class ChatPostScrollerData;
class ChatScreen;
class ChatStampInputPanel;
class ChatStampRowCellView;
class ChatStampScroller;
struct ChatStampScrollerData;
class ChatWindow;

using ChatPosts = std::vector<engine::Rec<CorvaneServer::ChatMessageResponse>>;
