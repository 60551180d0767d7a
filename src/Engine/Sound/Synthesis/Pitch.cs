using System.Globalization;

namespace Pallmere.Engine.Sound.Synthesis;

/// <summary>Pitches as semitones: 60 is middle C, "C4".</summary>
internal static class Pitch
{
    private const string Steps = "C D EF G A B";

    public static float ToHertz(float semitone) => 440 * MathF.Pow(2, (semitone - 69) / 12);

    /// <summary>Reads a note such as "F#4" or "Bb3", or a plain number in hertz.</summary>
    public static float Parse(string text)
    {
        if (float.TryParse(text, CultureInfo.InvariantCulture, out var hertz) && hertz > 0)
            return 69 + 12 * MathF.Log2(hertz / 440);
        if (TryReadClass(text, out var step, out var read) && int.TryParse(text.AsSpan(read), CultureInfo.InvariantCulture, out var octave))
            return step + 12 * (octave + 1);
        throw new FormatException($"\"{text}\" is no pitch.");
    }

    /// <summary>Reads a note without its octave from the start of a text: 0 for C to 11 for B, B# as 12.</summary>
    public static bool TryReadClass(string text, out int step, out int read)
    {
        step = text.Length == 0 || text[0] == ' ' ? -1 : Steps.IndexOf(text[0]);
        read = text.Length > 1 && text[1] is '#' or 'b' ? 2 : 1;
        if (read == 2)
            step += text[1] == '#' ? 1 : -1;
        return step >= 0;
    }
}
