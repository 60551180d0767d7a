namespace Pallmere.Engine.Sound.Synthesis;

/// <summary>The sound of an instrument: wood, a string, a throat or moving air.</summary>
internal abstract class Timbre
{
    // Pitch and loudness change in steps of a millisecond.
    public const int Step = Synthesiser.Rate / 1000;

    /// <summary>Seconds until a held note has reached its full loudness.</summary>
    public float Rise { get; init; }

    /// <summary>
    /// Seconds in which a note fades when it is released. Struck instruments have 0, because their notes fade by themselves.
    /// </summary>
    public float Fall { get; init; }

    /// <summary>Seconds that a note sounds by itself. It is infinite for instruments that are blown or bowed.</summary>
    public abstract float LengthAt(float semitone);

    /// <param name="pitch">The pitch in semitones, from the note's beginning (0) to its end (1).</param>
    public abstract void Fill(Span<float> sound, KeyCurve pitch, Random random);
}
