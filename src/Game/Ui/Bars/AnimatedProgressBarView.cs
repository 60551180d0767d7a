/*
 * Animates a BarFill towards a share between 0 and 1, with one sequence for both the bar and its
 * counting text. Each new value clears that sequence, so the latest call wins.
 */
namespace Pallmere.Game.Ui;

/// <summary>A bar or ring that moves to its value while its text counts.</summary>
[ForElement("Bar", "Image")]
public sealed class AnimatedProgressBarView : Component
{
    [UiRef(Own = true)] public Graphic Progressbar = null!;
    [UiRef(Optional = true)] public Label? TextElement;

    /// <summary>The duration of one step in seconds.</summary>
    public float FillSpeed = 1;
    public bool FillBeforeSettingLowerValue = true;

    private readonly Sequence _sequence = new();
    private BarFill? _fill;

    public Action? OnTargetValueReached { get; set; }

    private BarFill Fill => _fill ??= BarFill.Of(Progressbar);

    public Sequence SetPercentage(float value, TextUpdateOptions updateOptions = default)
    {
        value = Math.Clamp(value, 0, 1);
        _sequence.Clear();
        // A lower value can mean that the bar ran over: from 0.8 to 0.3 it fills to 1, empties and
        // rises to 0.3, which takes two steps.
        var overflows = FillBeforeSettingLowerValue && value < Fill.Share;
        if (overflows)
            _sequence.Append(Fill.Overflow(FillSpeed));
        // An overflow already ends at 0, so a target of 0 needs no second step.
        if (!overflows || value > 0)
            _sequence.Append(Fill.MoveTo(value, FillSpeed));
        updateOptions.CountDuring(_sequence, SetText);
        _sequence.For(this).Then(() => OnTargetValueReached?.Invoke()).Play();
        return _sequence;
    }

    public void SetPercentageInstantly(float value)
    {
        Fill.Share = Math.Clamp(value, 0, 1);
        _sequence.Clear();
    }

    public void SetText(string text) => TextElement?.Text = text;
}
