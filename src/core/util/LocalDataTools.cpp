/*
 * Joins server and user ids into a part of storage keys.
 */
#include "core/util/LocalDataTools.h"

#include "core/data/UserData.h"

std::string f_ForPlayer() {
    const auto& user = *DataPool::m_UserData;
    return fmt::format("{}.{}.", user.m_iServerId, user.m_iUserId);
}
