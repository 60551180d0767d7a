using System.Globalization;

namespace Pallmere.Engine.Sound.Synthesis;

/// <summary>An instrument with its settings, such as "guitar from G3 loud -6 side -0.3".</summary>
internal sealed class Instrument
{
    public Instrument(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        Timbre = Timbres.Find(words[0]);
        for (var i = 1; i + 1 < words.Length; i += 2)
        {
            switch (words[i])
            {
                case "from": Lowest = Pitch.Parse(words[i + 1]); break;
                case "loud": Loudness = Number(words[i + 1]); break;
                case "side": Side = Number(words[i + 1]); break;
                default: throw new FormatException($"An instrument has no \"{words[i]}\".");
            }
        }
    }

    public Timbre Timbre { get; }

    /// <summary>The lowest pitch that the instrument plays in a chord.</summary>
    public float Lowest { get; } = 60;

    /// <summary>The loudness in decibels.</summary>
    public float Loudness { get; }

    /// <summary>The position between left (-1) and right (1).</summary>
    public float Side { get; }

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
