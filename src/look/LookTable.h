#pragma once
#include <QStringList>
#include <map>

// The lines of a table in assets/look/, by their first field.
using LookTable = std::map<QString, QStringList>;
LookTable readLookTable(const char* name);
