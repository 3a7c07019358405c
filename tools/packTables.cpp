/*
 * Checks the tables of a folder and packs them into one file, but only if there is no fault.
 * Returns 2 for wrong arguments and 1 for faults or a failed write.
 */
#include <fstream>
#include <iostream>

#include "tools/TableCheck.h"
#include "tools/TableSource.h"

// packTables content/tables zqData_A.bytes
int main(int count, char** arguments) {
    if (count != 3) {
        std::cerr << "packTables FOLDER FILE\n";
        return 2;
    }
    auto faults = checkTables(arguments[1]);
    for (const std::string& fault : faults) std::cerr << arguments[1] << '/' << fault << '\n';
    if (!faults.empty()) return 1;
    std::ofstream out(arguments[2], std::ios::binary);
    out << packTables(arguments[1], faults);
    // Closing writes out what is still buffered, so only after it does the stream's state tell
    // whether all was written.
    out.close();
    if (!out) std::cerr << arguments[2] << " can't be written\n";
    return out ? 0 : 1;
}
