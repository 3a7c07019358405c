/*
 * Copies the account between RuntimeValues and the secrets under the same two keys; reading
 * overwrites what RuntimeValues held.
 */
#include "core/data/LocalGameSet.h"

#include "core/data/RuntimeValues.h"
#include "engine/Storage.h"

void LocalGameSet::f_SaveAccountInfor() {
    secrets().set("zqName", RuntimeValues::m_LoginName);
    secrets().set("zqPwd", RuntimeValues::m_LoginPwd);
}

void LocalGameSet::f_ReadAccountInfor() {
    RuntimeValues::m_LoginName = secrets().get<std::string>("zqName");
    RuntimeValues::m_LoginPwd = secrets().get<std::string>("zqPwd");
}
