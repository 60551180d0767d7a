using System.Globalization;

namespace Pallmere.Engine.Sound.Synthesis;

/// <summary>
/// One instrument's part of a sound: its name, what it plays, and how. "marimba C5 E5 G5 every 0.08 loud -6" plays three notes one after
/// the other; "air 400>1600>900 long 0.3" plays a single one that glides from pitch to pitch.
/// </summary>
internal sealed class Layer
{
    private readonly Timbre _timbre;
    private readonly List<float[]> _notes = [];

    // The following times are in seconds. The instrument decides those that aren't given.
    private float _at;
    private float _every;
    private float? _long;
    private float? _rise;
    private float? _fall;

    private float[] _loudness = [0];
    private float _flutter;
    private float _side;
    private int _times;
    private float _stray;

    public Layer(string text)
    {
        var words = text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        _timbre = Timbres.Find(words[0]);
        for (var i = 1; i < words.Length; i++)
        {
            if (char.IsLower(words[i][0]))
                Set(words[i], i + 1 < words.Length ? words[++i] : "");
            else
                _notes.Add(ReadPoints(words[i], Pitch.Parse));
        }

        if (_notes.Count == 0)
            throw new FormatException("There is nothing to play.");
    }

    /// <summary>Seconds until the last note has ended.</summary>
    public float Length => _at + _notes.Select((note, i) => i * _every + LengthOf(note)).Max();

    public void Play(Tape tape, Random random)
    {
        if (!tape.IsLoop)
            PlayNotes(tape, random, _at, 0, 0, _side);
        else if (_times == 0)
            PlayThrough(tape, random);
        else
            Scatter(tape, random);
    }

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    private static float[] ReadPoints(string text, Func<string, float> read) => [.. text.Split('>').Select(read)];

    private static KeyCurve Curve(float[] points, float shift) =>
        KeyCurve.Linear([.. points.Select((point, i) => ((float)i / Math.Max(1, points.Length - 1), point + shift))]);

    private void Set(string option, string value)
    {
        switch (option)
        {
            case "at": _at = Number(value); break;
            case "every": _every = Number(value); break;
            case "long": _long = Number(value); break;
            case "rise": _rise = Number(value); break;
            case "fall": _fall = Number(value); break;
            case "loud": _loudness = ReadPoints(value, Number); break; // decibels, from beginning to end
            case "flutter": _flutter = Number(value); break; // how often in a second the sound fades and returns
            case "side": _side = Number(value); break; // from left (-1) to right (1)
            case "times": _times = (int)Number(value); break; // how often it plays in a loop, instead of all the time
            case "stray": _stray = Number(value); break; // the semitones by which these times differ in pitch
            default: throw new FormatException($"There is no option \"{option}\".");
        }
    }

    private float LengthOf(float[] note) => _long ?? (_timbre.LengthAt(note[0]) is var length && float.IsFinite(length) ? length : 0.3f);

    private void PlayNotes(Tape tape, Random random, float start, float shift, float decibels, float side)
    {
        var rise = _rise ?? _timbre.Rise;
        var fall = _fall ?? Math.Max(_timbre.Fall, Fade.Shortest);
        for (var i = 0; i < _notes.Count; i++)
        {
            var sound = Sound(_notes[i], shift, LengthOf(_notes[i]), rise, fall, random);
            tape.Add(sound, (int)((start + i * _every) * Synthesiser.Rate), Synthesiser.ToGain(decibels), side);
        }
    }

    private void Scatter(Tape tape, Random random)
    {
        for (var i = 0; i < _times; i++)
        {
            // Each repetition gets its own stretch of the loop, because pure chance would crowd them together.
            var start = (i + random.NextSingle()) / _times * tape.Length;
            PlayNotes(tape, random, start, random.Range(-_stray, _stray), random.Range(-9, 0), random.Range(-0.8f, 0.8f));
        }
    }

    /// <summary>Plays all the time and on both sides. The end fades into the beginning.</summary>
    private void PlayThrough(Tape tape, Random random)
    {
        const float fade = 2;
        foreach (var note in _notes)
        {
            tape.Add(Sound(note, 0, tape.Length + fade, fade, fade, random), 0, 1, -0.7f);
            tape.Add(Sound(note, 0, tape.Length + fade, fade, fade, random), 0, 1, 0.7f);
        }
    }

    private float[] Sound(float[] note, float shift, float length, float rise, float fall, Random random)
    {
        var sound = new float[(int)(length * Synthesiser.Rate)];
        _timbre.Fill(sound, Curve(note, shift), random);
        if (_loudness.Length > 1 || _loudness[0] != 0 || _flutter > 0)
            Swell(sound);
        Fade.Ends(sound, rise, fall);
        return sound;
    }

    private void Swell(Span<float> sound)
    {
        var loudness = Curve(_loudness, 0);
        var gain = Synthesiser.ToGain(_loudness[0]);
        for (var start = 0; start < sound.Length; start += Timbre.Step)
        {
            var end = Math.Min(start + Timbre.Step, sound.Length);
            var flutter = 0.4f * (1 - MathF.Cos(MathF.Tau * _flutter * end / Synthesiser.Rate));
            var change = (Synthesiser.ToGain(loudness.At((float)end / sound.Length)) * (1 - flutter) - gain) / Timbre.Step;
            foreach (ref var sample in sound[start..end])
                sample *= gain += change;
        }
    }
}
