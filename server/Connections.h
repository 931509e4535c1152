#pragma once

// The web server's library keeps its connections to itself. These are found by their ports.
namespace server::Connections {

// Ends the connection from that port of a client on this machine, or all of them for 0, in the middle of whatever it
// carries.
void Cut(int serverPort, int clientPort = 0);

}  // namespace server::Connections
