#pragma once

// The classes of this folder; see game/framework/fwd.h.
class ChatData;
class ChatScreen;
class ChatWindow;
