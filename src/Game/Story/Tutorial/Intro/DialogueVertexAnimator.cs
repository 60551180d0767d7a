/*
 * Reveals a text letter by letter, using the time that the caller passes in. AnimateTextIn resets
 * the state and hides the text. Each Step then reveals the letters that are due and sets the scale
 * and offset of those revealed so far. Pauses and speed changes take effect just before the letter
 * at their position, while the animated ranges are worked out once at the start. Step is still
 * needed after the finish callback, because the last letters are then still growing.
 */
namespace Pallmere.Game.Story;

/// <summary>Types a text into a label. Each letter grows from its middle, and some continue to move.</summary>
public sealed class DialogueVertexAnimator(Label textBox)
{
    private const float LetterSeconds = 0.07f;
    private const float Swing = 0.06f;
    private const float NoiseFrequency = 15;

    private List<DialogueCommand> _commands = [];
    private TextAnimInfo[] _ranges = [];
    private double[] _startTimes = [];
    private Action? _onFinish;
    private double _secondsPerLetter;
    /// <summary>
    /// The time from which the interval before the next letter counts. A pause moves it into the
    /// future.
    /// </summary>
    private double _lastLetterTime;
    private bool _textAnimating;
    private bool _stopAnimating;

    public int RevealedLetters { get; private set; }

    /// <summary>Begins a text. Afterwards the owner calls <see cref="Step"/> in every frame.</summary>
    public void AnimateTextIn(List<DialogueCommand> commands, string processedMessage, double now, Action? onFinish)
    {
        // The list is kept, and commands are removed from it as letters appear, so it can't be
        // used for a second text.
        _commands = commands;
        _ranges = SeparateOutTextAnimInfo(commands);
        _onFinish = onFinish;
        _textAnimating = true;
        _stopAnimating = false;
        _secondsPerLetter = 1 / 60.0;
        _lastLetterTime = now;
        RevealedLetters = 0;
        textBox.Text = processedMessage;
        _startTimes = new double[textBox.LetterCount];
        textBox.VisibleLetters = 0;
    }

    /// <summary>
    /// This only sets a flag. The next Step reveals the remaining letters with one start time, so
    /// they grow together and pauses are ignored.
    /// </summary>
    public void SkipToEndOfCurrentMessage() => _stopAnimating = _textAnimating;

    public void Step(double now)
    {
        if (_textAnimating)
            Reveal(now);
        textBox.VisibleLetters = RevealedLetters;
        for (var i = 0; i < RevealedLetters; i++)
        {
            var growth = (float)Math.Clamp((now - _startTimes[i]) / LetterSeconds, 0, 1);
            textBox.SetLetter(i, new LetterLook { Scale = growth, Offset = GetAnimPosAdjustment(i, (float)now) });
        }
    }

    private static TextAnimInfo[] SeparateOutTextAnimInfo(List<DialogueCommand> commands)
    {
        var starts = commands.FindAll(static command => command.Type == DialogueCommandType.AnimStart);
        var ends = commands.FindAll(static command => command.Type == DialogueCommandType.AnimEnd);
        // The first start belongs to the first end, and so on. Starts at 2 and 10 with ends at 5
        // and 14 give the ranges 2 to 5 and 10 to 14.
        if (starts.Count == ends.Count)
            return [.. starts.Zip(ends, static (start, end) => new TextAnimInfo(start.Position, end.Position, start.TextAnimValue))];
        PallmereCoreLogger.Error(
            $"Unequal number of start and end animation commands. Start Commands: {starts.Count} End Commands: {ends.Count}");
        return [];
    }

    /// <summary>
    /// Shows the next letters. A slow frame can show several at once, and each has the time at which it should have appeared.
    /// </summary>
    private void Reveal(double now)
    {
        // At 45 letters per second, a frame 0.1 seconds after the last letter time shows four
        // letters, which start at 0, 0.022, 0.044 and 0.067 seconds. The first is then fully grown
        // and the fourth about half.
        while (RevealedLetters < _startTimes.Length && (_stopAnimating || ShouldShowNextCharacter(now)))
        {
            ExecuteCommandsForCurrentIndex(now);
            // A pause or a lower speed may just have postponed this letter.
            if (!_stopAnimating && !ShouldShowNextCharacter(now))
                return;
            _startTimes[RevealedLetters++] = _stopAnimating ? now : _lastLetterTime;
            _lastLetterTime += _secondsPerLetter;
        }

        if (RevealedLetters < _startTimes.Length)
            return;
        // The flags are cleared before the callback, so that it can begin a new text.
        _textAnimating = _stopAnimating = false;
        _onFinish?.Invoke();
    }

    private bool ShouldShowNextCharacter(double now) => _secondsPerLetter < now - _lastLetterTime;

    private void ExecuteCommandsForCurrentIndex(double now)
    {
        foreach (var command in _commands.Where(command => command.Position == RevealedLetters))
        {
            if (command.Type == DialogueCommandType.TextSpeedChange)
                _secondsPerLetter = 1 / command.FloatValue;
            else if (command.Type == DialogueCommandType.Pause)
                _lastLetterTime = now + command.FloatValue;
        }

        // Otherwise a pause would begin again whenever the loop returns to the same letter.
        _commands.RemoveAll(command => command.Position == RevealedLetters);
    }

    private Vector2 GetAnimPosAdjustment(int letter, float time)
    {
        var offset = Vector2.Zero;
        foreach (var range in _ranges)
        {
            if (letter < range.StartIndex || letter >= range.EndIndex)
                continue;
            var phase = (letter + time) * NoiseFrequency;
            offset += range.Type switch
            {
                TextAnimationType.Wave => new Vector2(0, MathF.Sin(letter * 1.5f + time * 6)),
                TextAnimationType.Shake => new Vector2(Noise.Perlin(phase, 0) - 0.5f, Noise.Perlin(phase, 1000) - 0.5f),
                _ => Vector2.Zero,
            };
        }

        return offset * textBox.Style.Size * Swing;
    }

    private readonly record struct TextAnimInfo(int StartIndex, int EndIndex, TextAnimationType Type);
}
