#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "tables/RowRef.h"

class UIPart;
struct ServerInforDT;

// New and Hot follow from the time when it opened. Nobody sees one that is UnOpen, and Preheat is seen, but
// not entered yet.
enum class EM_ServerState { New = 1, Hot, UnOpen, Maintain, Unhindered, Preheat };

// The game servers, between which a player chooses before he logs in.
class ServerList {
public:
    // Those that he may see, the newest at the end.
    static std::vector<RowRef<ServerInforDT>> f_GetAll();
    // Those of his last logins, this one and the one before. Each may be null.
    static RowRef<ServerInforDT> mNearSelectServer1();
    static RowRef<ServerInforDT> mNearSelectServer2();

    // Where he will log in, or null.
    inline static RowRef<ServerInforDT> selectServerDT = nullptr;
    static void f_Select(const ServerInforDT& server);
    // The one of his last login, or else the newest.
    static void f_SelectFirst();
    // He logs in there.
    static void f_Remember();

    // Where nobody could be reached, it is Maintain.
    static EM_ServerState f_GetServerState(const ServerInforDT& server);
    // What a publisher got wrong in the list of the version file, a line for each.
    static std::vector<std::string> f_GetFaults(std::string_view list);
    // Puts its name into "LabelServerName", and how it is doing into a label and a picture. For null, all are
    // empty.
    static void f_ShowServer(RowRef<ServerInforDT> server, UIPart& part, std::string_view label,
                             std::string_view picture);
};
