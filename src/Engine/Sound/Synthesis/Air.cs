namespace Pallmere.Engine.Sound.Synthesis;

/// <summary>Noise around a pitch: wind, leaves, water, a shaker.</summary>
/// <param name="narrowness">How close the noise is to a tone: 0.5 is a rush, 10 is nearly a tone.</param>
internal sealed class Air(float narrowness) : Timbre
{
    /// <summary>The number of crackles in a second, for sounds that rustle or patter. 0 is smooth.</summary>
    public float Grains { get; init; }

    /// <summary>Seconds until the sound has faded; 0 doesn't fade.</summary>
    public float Seconds { get; init; }

    public override float LengthAt(float semitone) => Seconds == 0 ? float.PositiveInfinity : Seconds;

    public override void Fill(Span<float> sound, KeyCurve pitch, Random random)
    {
        var low = 0f;
        var band = 0f;
        var soft = 0f;
        var grain = 1f;
        var level = 1f;
        var fading = Seconds == 0 ? 1 : MathF.Pow(10, -3f * Step / Synthesiser.Rate / Seconds);
        var damping = 1 / narrowness;
        for (var start = 0; start < sound.Length; start += Step)
        {
            var speed = MathF.Tan(MathF.PI * Math.Min(0.45f, Pitch.ToHertz(pitch.At((float)start / sound.Length)) / Synthesiser.Rate));
            var share = 1 / (1 + speed * (speed + damping));
            var softness = Math.Min(1, 4 * speed);
            if (Grains > 0)
                grain = random.Chance(Grains * Step / Synthesiser.Rate) ? random.Range(0.3f, 1) : grain * 0.8f;
            level *= fading;
            foreach (ref var sample in sound[start..Math.Min(sound.Length, start + Step)])
            {
                // A state variable filter stays stable while its pitch moves.
                var rest = random.Range(-1, 1) * grain - low;
                var middle = share * (band + speed * rest);
                var lower = low + speed * middle;
                band = 2 * middle - band;
                low = 2 * lower - low;
                // Frequencies above the pitch are softened, or all noises would hiss.
                soft += softness * (middle * damping - soft);
                sample += soft * level;
            }
        }
    }
}
