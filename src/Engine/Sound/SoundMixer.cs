namespace Pallmere.Engine.Sound;

/// <summary>Adds up all sounds that are playing. The main thread starts and stops voices while the sound thread mixes.</summary>
internal static class SoundMixer
{
    private static readonly Lock Gate = new();
    private static readonly List<Voice> Voices = [];

    public static Voice Start(Voice voice)
    {
        lock (Gate)
            Voices.Add(voice);
        return voice;
    }

    public static void Stop(AudioSource source)
    {
        lock (Gate)
        {
            foreach (var voice in Voices)
            {
                if (voice.Source == source)
                    voice.Stop();
            }
        }
    }

    /// <summary>Fills a block of stereo samples.</summary>
    public static void Mix(Span<float> block, int rate)
    {
        block.Clear();
        if (AudioListener.IsPaused)
            return;
        lock (Gate)
        {
            foreach (var voice in Voices)
                voice.Mix(block, rate);
            Voices.RemoveAll(static voice => voice.IsDone);
        }

        foreach (ref var sample in block)
            sample = Limit(sample);
    }

    /// <summary>Moves all sounds on without playing them, when there is no sound device.</summary>
    public static void Pass(double seconds)
    {
        if (AudioListener.IsPaused)
            return;
        lock (Gate)
        {
            foreach (var voice in Voices)
                voice.Pass(seconds);
            Voices.RemoveAll(static voice => voice.IsDone);
        }
    }

    public static void Clear()
    {
        lock (Gate)
            Voices.Clear();
    }

    /// <summary>Limits the sum of many sounds with a soft curve, because simply cutting it off would crackle.</summary>
    private static float Limit(float sample)
    {
        const float knee = 0.75f;
        var strength = MathF.Abs(sample);
        return strength <= knee ? sample : MathF.CopySign(knee + (1 - knee) * MathF.Tanh((strength - knee) / (1 - knee)), sample);
    }
}
