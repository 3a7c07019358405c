"""What tools/orchestra and tools/noises have in common: they measure, and leave a recording in assets/sound/."""
import os
import re
import subprocess
import sys

RATE = 48000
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
