#pragma once
#include <initializer_list>
#include <string>

#include "framework/util/zqMath.h"
#include "tables/GeneralTables.h"

// A name for somebody who isn't there, of parts that needn't belong together.
inline std::string f_InventName(std::initializer_list<std::string_view RandNameDT::*> parts) {
    const auto names = tables::m_RandNameSC.f_GetAll();
    std::string name;
    if (!names.empty())
        for (const auto part : parts)
            name +=
                names[static_cast<std::size_t>(zqMath::f_GetRand(0, static_cast<int>(names.size())))].*part;
    return name;
}
