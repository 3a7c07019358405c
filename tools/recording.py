"""What tools/orchestra and tools/noises have in common: they measure, and leave a recording in assets/sound/."""
import os
import re
import struct
import subprocess
import sys

RATE = 48000
MORE = RATE  # frames that are recorded before and after what goes round
FOLDER = os.path.normpath(os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "assets", "sound"))


def run(*command):
    done = subprocess.run(command, capture_output=True, text=True, errors="replace", check=False)
    if done.returncode:
        sys.exit(f"{' '.join(command)}\n{done.stderr}")
    return done.stderr


def loudness(path, chain="anull", moment=False):
    """In LUFS, as a whole or at its loudest moment."""
    told = run("ffmpeg", "-hide_banner", "-nostats", "-i", path, "-af", f"{chain},apad=pad_dur=0.5,ebur128", "-f", "null", "-")
    if moment:
        return max(float(level) for level in re.findall(r" M:\s*(-?[\d.]+)", told))
    return float(re.findall(r"I:\s+(-?[\d.]+) LUFS", told)[-1])


def save(path, name, wanted, chain="anull", is_music=False):
    """Music has two channels, and is as loud as wanted as a whole. A sound has one, that two ears hear, and is so at its
    loudest moment. Peaks that would be too high are held back, which costs loudness: it is made up for once."""
    limit = "alimiter=limit=0.8:attack=2:release=80:level=0:latency=1"
    options = ("-b:a", "44k", "-vbr", "constrained") if is_music else ("-b:a", "64k", "-ac", "1")
    ears = chain if is_music else f"{chain},aformat=channel_layouts=mono,pan=stereo|c0=c0|c1=c0"
    gain = wanted - loudness(path, ears, not is_music)
    gain += wanted - loudness(path, f"volume={gain:.2f}dB,{limit},{ears}", not is_music)
    target = f"{FOLDER}/{name}.opus"
    run("ffmpeg", "-y", "-i", path, "-af", f"volume={gain:.2f}dB,{limit},{chain}", "-c:a", "libopus", "-map_metadata", "-1",
        *options, target)
    print(f"{target} {os.path.getsize(target) // 1000} kB")


def close_ring(name, length):
    """An Opus file needs a moment until it is true to the sound, which would be heard as a click between two rounds. So it
    has more at both ends, and here it learns to leave that out."""

    def checked(page):
        page = page[:22] + bytes(4) + page[26:]
        check = 0
        for byte in page:
            check ^= byte << 24
            for _ in range(8):
                check = (check << 1 ^ (0x104C11DB7 if check & 0x80000000 else 0)) & 0xFFFFFFFF
        return page[:22] + struct.pack("<I", check) + page[26:]

    path = f"{FOLDER}/{name}.opus"
    pages = []
    with open(path, "rb") as file:
        while head := file.read(27):
            sizes = file.read(head[26])
            pages.append(head + sizes + file.read(sum(sizes)))
    head = pages[0].index(b"OpusHead") + 10
    skipped = struct.unpack_from("<H", pages[0], head)[0] + MORE
    pages[0] = checked(pages[0][:head] + struct.pack("<H", skipped) + pages[0][head + 2 :])
    end = skipped + length
    while struct.unpack_from("<q", pages[-2], 6)[0] >= end:
        pages.pop()
    pages[-1] = checked(pages[-1][:5] + b"\4" + struct.pack("<q", end) + pages[-1][14:])
    with open(path, "wb") as file:
        file.write(b"".join(pages))
