#include "look/LookTable.h"

#include "engine/Resources.h"

LookTable readLookTable(const char* name) {
    LookTable rows;
    const auto text = readResource(std::string("look/") + name + ".tsv").value_or("");
    for (const auto& line : QString::fromStdString(text).split('\n'))
        if (const auto fields = line.split('\t'); fields.size() > 1) rows[fields[0]] = fields;
    return rows;
}
