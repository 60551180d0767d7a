namespace Pallmere.Engine.Sound.Synthesis;

/// <summary>One of the tones that make up a sound.</summary>
/// <param name="Ratio">The tone's frequency, as a multiple of the note's.</param>
/// <param name="Seconds">Seconds until the tone has faded, at 440 Hz; 0 doesn't fade.</param>
internal readonly record struct Partial(float Ratio, float Level, float Seconds = 0);

/// <summary>A resonance of a throat: partials near it are strong.</summary>
internal readonly record struct Formant(float Hertz, float Width, float Level);

/// <summary>A body that vibrates at a few frequencies at once. Smaller bodies sound higher and fade sooner.</summary>
internal sealed class Body(params Partial[] partials) : Timbre
{
    private const float Highest = 0.45f * Synthesiser.Rate;

    public Formant[] Throat { get; init; } = [];

    /// <summary>The semitones by which the pitch wavers.</summary>
    public float Roughness { get; init; }

    public override float LengthAt(float semitone) =>
        partials[0].Seconds == 0
            ? float.PositiveInfinity
            : Math.Min(2.5f, partials.Max(static partial => partial.Seconds) * Slowness(semitone));

    public override void Fill(Span<float> sound, KeyCurve pitch, Random random)
    {
        var steps = new float[sound.Length / Step + 1];
        var temper = random.Next(100) + 0.5f;
        for (var i = 0; i < steps.Length; i++)
        {
            var wavering = Roughness == 0 ? 0 : Roughness * (Noise.Perlin(i * 0.045f, temper) - 0.5f);
            steps[i] = Pitch.ToHertz(pitch.At((float)i / steps.Length) + wavering);
        }

        foreach (var partial in partials)
            Add(sound, partial, steps, Slowness(pitch.At(0)));
    }

    private static float Slowness(float semitone) => MathF.Sqrt(440 / Pitch.ToHertz(semitone));

    private void Add(Span<float> sound, Partial partial, float[] hertz, float slowness)
    {
        var fading = partial.Seconds == 0 ? 1 : MathF.Pow(10, -3f * Step / Synthesiser.Rate / (partial.Seconds * slowness));
        var x = 1f;
        var y = 0f;
        var level = partial.Level;
        var strength = level * Colour(hertz[0] * partial.Ratio);
        for (var i = 0; i < hertz.Length && level > 1e-4f; i++)
        {
            var frequency = hertz[i] * partial.Ratio;
            var (sin, cos) = MathF.SinCos(MathF.Tau * frequency / Synthesiser.Rate);
            level *= fading;
            var change = (level * Colour(frequency) - strength) / Step;
            foreach (ref var sample in sound[(i * Step)..Math.Min(sound.Length, (i + 1) * Step)])
            {
                sample += y * strength;
                strength += change;
                (x, y) = (x * cos - y * sin, x * sin + y * cos);
            }
        }
    }

    private float Colour(float hertz)
    {
        if (hertz > Highest)
            return 0;
        var colour = Throat.Length == 0 ? 1 : 0.02f;
        foreach (var formant in Throat)
        {
            var distance = (hertz - formant.Hertz) / formant.Width;
            colour += formant.Level / (1 + distance * distance);
        }

        return colour;
    }
}
