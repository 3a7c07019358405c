/*
 * Streams an archive from memory to disk with libarchive, entry by entry, without holding an
 * unpacked file whole. One handle reads and the other writes, and both are freed on every way out,
 * exceptions included. An exception ends the loop at once, and what was written before it stays in
 * the folder.
 */
#include "boot/Utility_TarGzCommands.h"

#include <archive.h>
#include <archive_entry.h>

#include <memory>
#include <stdexcept>
#include <string>

void Utility_TarGzCommands::ExtractTGZ(std::string_view gzArchive, const std::filesystem::path& destFolder) {
    const std::unique_ptr<archive, int (*)(archive*)> from(archive_read_new(), archive_read_free);
    const std::unique_ptr<archive, int (*)(archive*)> to(archive_write_disk_new(), archive_write_free);
    const auto check = [](archive* which, int result) {
        // Libarchive's failures are the lowest codes: ARCHIVE_FAILED and ARCHIVE_FATAL throw,
        // while a warning, ARCHIVE_OK and ARCHIVE_EOF pass and are returned, so that the loops can
        // see the end.
        if (result < ARCHIVE_WARN)
            throw std::runtime_error(archive_error_string(which) ? archive_error_string(which)
                                                                 : "damaged archive");
        return result;
    };
    archive_read_support_filter_gzip(from.get());
    archive_read_support_format_tar(from.get());
    archive_write_disk_set_options(to.get(),
                                   ARCHIVE_EXTRACT_SECURE_NODOTDOT | ARCHIVE_EXTRACT_SECURE_SYMLINKS);
    check(from.get(), archive_read_open_memory(from.get(), gzArchive.data(), gzArchive.size()));
    std::filesystem::create_directories(destFolder);
    for (archive_entry* entry = nullptr;
         check(from.get(), archive_read_next_header(from.get(), &entry)) != ARCHIVE_EOF;) {
        const std::filesystem::path path = archive_entry_pathname(entry);
        const auto type = archive_entry_filetype(entry);
        // An absolute path must go before the join below, because "dest" / "/etc/x" gives
        // "/etc/x". Paths with ".." are left to the NODOTDOT option, which fails in
        // archive_write_header.
        if (path.is_absolute() || archive_entry_hardlink(entry) || (type != AE_IFREG && type != AE_IFDIR))
            throw std::runtime_error("archive entry refused: " + path.string());
        archive_entry_set_pathname(entry, (destFolder / path).c_str());
        check(to.get(), archive_write_header(to.get(), entry));
        const void* block = nullptr;
        std::size_t size = 0;
        la_int64_t offset = 0;
        // Each block carries its own offset, so the holes of a sparse file are kept.
        while (check(from.get(), archive_read_data_block(from.get(), &block, &size, &offset)) != ARCHIVE_EOF)
            check(to.get(), static_cast<int>(archive_write_data_block(to.get(), block, size, offset)));
        check(to.get(), archive_write_finish_entry(to.get()));
    }
}
