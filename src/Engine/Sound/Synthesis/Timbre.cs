namespace Pallmere.Engine.Sound.Synthesis;

/// <summary>What sounds: wood, a string, a throat, moving air.</summary>
internal abstract class Timbre
{
    // Pitch and strength follow their curves in steps of a millisecond.
    public const int Step = Synthesiser.Rate / 1000;

    /// <summary>Seconds until a held note has its full strength.</summary>
    public float Rise { get; init; }

    /// <summary>Seconds in which a note ends when it is let go. What is struck rings out instead, and has 0.</summary>
    public float Fall { get; init; }

    /// <summary>Seconds that a note sounds by itself. It is endless for what is blown or bowed.</summary>
    public abstract float LengthAt(float semitone);

    /// <param name="pitch">Semitones from the note's beginning (0) to its end (1).</param>
    public abstract void Fill(Span<float> sound, KeyCurve pitch, Random random);
}
