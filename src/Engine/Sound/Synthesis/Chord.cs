namespace Pallmere.Engine.Sound.Synthesis;

/// <summary>A chord, named by its usual symbol, such as "G", "Em7", "Dsus4" or "C/E".</summary>
internal sealed class Chord
{
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["dim"] = [0, 3, 6], ["sus4"] = [0, 5, 7], ["sus2"] = [0, 2, 7],
        ["7"] = [0, 4, 7, 10], ["m7"] = [0, 3, 7, 10], ["maj7"] = [0, 4, 7, 11], ["6"] = [0, 4, 7, 9], ["m6"] = [0, 3, 7, 9],
        ["add9"] = [0, 2, 4, 7], ["madd9"] = [0, 2, 3, 7], ["7sus4"] = [0, 5, 7, 10],
    };

    private readonly int _root;
    private readonly int _bass;
    private readonly int[] _kind;

    public Chord(string sign)
    {
        var parts = sign.Split('/');
        if (!Pitch.TryReadClass(parts[0], out _root, out var read) || !Kinds.TryGetValue(parts[0][read..], out var kind))
            throw new FormatException($"\"{sign}\" is no chord.");
        _kind = kind;
        if (parts.Length == 1)
            _bass = _root;
        else if (!Pitch.TryReadClass(parts[1], out _bass, out _))
            throw new FormatException($"\"{sign}\" has no bass.");
    }

    public bool Has(float semitone) => _kind.Contains(Above(_root, semitone));

    /// <summary>
    /// The chord's tones, numbered from 1 upwards from the lowest allowed pitch. This keeps successive chords close together.
    /// </summary>
    public float Tone(int number, float lowest)
    {
        var pitch = lowest - 1;
        while (number > 0)
        {
            pitch++;
            if (Has(pitch))
                number--;
        }

        return pitch;
    }

    public float Bass(float lowest) => lowest + Above((int)lowest, _bass);

    /// <summary>The chord's fifth, above its bass.</summary>
    public float Fifth(float lowest) => Bass(lowest) + Above(_bass, _root + _kind.First(static step => step is 6 or 7));

    private static int Above(int from, float semitone) => (((int)semitone - from) % 12 + 12) % 12;
}
