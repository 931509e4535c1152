#pragma once

// The exit status of a game server that does not start. ./run hands it to the client, which tells the player.
enum class ServerRefusal { None = 0, Other = 1, UnreadableWorld = 3, NewerWorld = 4 };
