/*
 * Writes one take of a named sound as a WAV file with 16-bit samples. The public Write picks a
 * random clip of the sound and returns an exit code, 1 if the name is unknown; Clip loads it
 * through the catalogue, and the private Write puts the header before the samples.
 */
using System.Runtime.InteropServices;
using Pallmere.Engine.Sound;
using Pallmere.Shared.Audio;

namespace Pallmere.Content.Tests;

/// <summary>Writes a sound to a file, so that a person can listen to it without the game.</summary>
internal static class Recording
{
    public static int Write(string name, string file)
    {
        var sounds = new GameSounds(null!).Shelf.Containers;
        if (!sounds.TryGetValue(name, out var sound))
        {
            Console.Error.WriteLine($"There is no sound \"{name}\", only {string.Join(", ", sounds.Keys)}.");
            return 1;
        }

        Write(Clip(sound.GetRandomClip()), file);
        return 0;
    }

    public static AudioClip Clip(AudioElement element)
    {
        var load = Catalogue.Load(element.AudioClipReference.GUID!);
        // The result is read right after these two frames, so the load must be done by then. If
        // there is no clip, the load's error is thrown.
        Frame.Step();
        Frame.Step();
        return load.Result as AudioClip ?? throw load.Error!;
    }

    private static void Write(AudioClip clip, string file)
    {
        var samples = MemoryMarshal.AsBytes<short>(clip.Load().GetAwaiter().GetResult());
        using var writer = new BinaryWriter(File.Create(file));
        writer.Write("RIFF"u8);
        // This size leaves out the 8 bytes up to here: 36 bytes of header follow, then the
        // samples.
        writer.Write(36 + samples.Length);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)clip.Channels);
        writer.Write(clip.Rate);
        writer.Write(clip.Rate * clip.Channels * sizeof(short));
        writer.Write((short)(clip.Channels * sizeof(short)));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(samples.Length);
        writer.Write(samples);
    }
}
