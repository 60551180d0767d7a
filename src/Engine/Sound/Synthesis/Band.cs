namespace Pallmere.Engine.Sound.Synthesis;

/// <summary>Plays a score as people would: not quite on time, not all notes equally loud.</summary>
internal sealed class Band(Score score, Tape tape)
{
    private readonly Dictionary<(Timbre Timbre, float Pitch, float Length), float[]> _sounds = [];
    private readonly Random _random = new(1);
    private float[] _held = [];

    public void Play()
    {
        foreach (var note in score.Notes())
            Play(note);
        if (score.Room > 0)
            Room.Fill(tape, score.Room);
    }

    private void Play(ScoreNote note)
    {
        var isLate = note.Start % 1 == 0.5f;
        var seconds = (note.Start + (isLate ? score.Swing : 0)) * 60 / score.Tempo + _random.Range(-0.006f, 0.006f);
        var volume = Synthesiser.ToGain(note.Instrument.Loudness + Accent(note.Start));
        tape.Add(Sound(note), (int)(seconds * Synthesiser.Rate), volume, note.Instrument.Side);
    }

    private float Accent(float start) =>
        _random.Range(-1, 1) + (start % score.Beats == 0 ? 1 : start % 1 == 0 ? 0 : -2);

    private ReadOnlySpan<float> Sound(ScoreNote note)
    {
        var timbre = note.Instrument.Timbre;
        var wanted = note.Length * 60 / score.Tempo + timbre.Fall;
        var natural = timbre.LengthAt(note.Pitch);
        var sound = Ring(timbre, note.Pitch, float.IsFinite(natural) ? natural : wanted);
        if (timbre.Fall == 0 || wanted >= natural)
            return sound;

        // All notes with an end are computed in one shared buffer.
        if (_held.Length < sound.Length)
            _held = new float[sound.Length];
        var held = _held.AsSpan(0, (int)(wanted * Synthesiser.Rate));
        sound.AsSpan(0, held.Length).CopyTo(held);
        Fade.Ends(held, 0, timbre.Fall);
        return held;
    }

    /// <summary>Most notes return often, so each is computed only once.</summary>
    private float[] Ring(Timbre timbre, float pitch, float length)
    {
        if (_sounds.TryGetValue((timbre, pitch, length), out var sound))
            return sound;
        sound = new float[(int)(length * Synthesiser.Rate)];
        timbre.Fill(sound, KeyCurve.Linear((0, pitch)), _random);
        Fade.Ends(sound, timbre.Rise, Fade.Shortest);
        _sounds.Add((timbre, pitch, length), sound);
        return sound;
    }
}
