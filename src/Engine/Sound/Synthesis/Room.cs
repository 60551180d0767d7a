namespace Pallmere.Engine.Sound.Synthesis;

/// <summary>The echo of a small wooden room: eight delays that feed each other and lose their high tones.</summary>
internal sealed class Room
{
    private const float Seconds = 1.3f;
    private const float Dullness = 0.35f;

    private static readonly int[] Delays = [733, 859, 997, 1129, 1289, 1433, 1613, 1789];

    private readonly float[][] _lines = [.. Delays.Select(static delay => new float[delay])];
    private readonly float[] _echoes = new float[Delays.Length];
    private readonly float[] _losses = [.. Delays.Select(static delay => MathF.Pow(10, -3 * delay / (Seconds * Synthesiser.Rate)))];
    private int _time;

    /// <summary>Adds the room's echo to the tape.</summary>
    public static void Fill(Tape tape, float share)
    {
        var room = new Room();
        var left = tape.Channels[0];
        var right = tape.Channels[^1];
        // At the beginning of a loop, the echo of its end is still audible.
        for (var i = tape.IsLoop ? Math.Max(0, tape.Count - (int)(Seconds * Synthesiser.Rate)) : tape.Count; i < tape.Count; i++)
            room.Answer(left[i], right[i]);
        for (var i = 0; i < tape.Count; i++)
        {
            var (answerLeft, answerRight) = room.Answer(left[i], right[i]);
            left[i] += answerLeft * share;
            if (right != left)
                right[i] += answerRight * share;
        }
    }

    private (float Left, float Right) Answer(float left, float right)
    {
        var sum = 0f;
        for (var i = 0; i < _lines.Length; i++)
        {
            var heard = _lines[i][_time % Delays[i]];
            _echoes[i] += (1 - Dullness) * (heard - _echoes[i]);
            sum += _echoes[i];
        }

        for (var i = 0; i < _lines.Length; i++)
            _lines[i][_time % Delays[i]] = (i % 2 == 0 ? left : right) + _losses[i] * (_echoes[i] - sum / 4);
        _time++;
        return (_echoes[0] + _echoes[2] - _echoes[4] - _echoes[6], _echoes[1] + _echoes[3] - _echoes[5] - _echoes[7]);
    }
}
