namespace Pallmere.Game.Ui;

/// <summary>Shows a remaining time, possibly with a bar. Its owner updates it.</summary>
public class TimerView : Component
{
    [Install] public ITickProvider TickProvider = null!;

    [UiRef] public Label TimeLeftText = null!;
    [UiRef(Optional = true)] public Graphic? ProgressIndicator;
    [UiRef(Optional = true)] public Image? TimerIconImage;

    /// <summary>The direction of a bar. A filled image always shows the remaining time.</summary>
    public Progress ProgressType;
    public Color BoostedTextColor = new(0.37f, 0.56f, 0.15f);

    private Color? _normalTextColor;
    private BarFill? _fill;

    public enum Progress
    {
        Filling = 0,
        Emptying = 1,
    }

    /// <summary>Returns the seconds, rounded up.</summary>
    public static long WholeSeconds(TimeSpan time) => (long)MathF.Ceiling((float)time.TotalSeconds);

    /// <summary>Shows the time. If it is over, the text doesn't change.</summary>
    public virtual void UpdateTimer(TimeSpan timeLeft, bool showAllDigits = false)
    {
        if (TimeLeftText.IsAlive() && timeLeft >= TimeSpan.Zero)
            TimeLeftText.Text = StringViewFormatter.TimeToString(WholeSeconds(timeLeft), showAllDigits);
    }

    public void UpdateProgressBar(TimeSpan timeLeft, TimeSpan duration)
    {
        if (ProgressIndicator == null)
            return;
        var left = duration == TimeSpan.Zero ? 0 : Math.Clamp((float)timeLeft.TotalMilliseconds / (float)duration.TotalMilliseconds, 0, 1);
        _fill ??= BarFill.Of(ProgressIndicator);
        _fill.Share = _fill.IsFilledImage || ProgressType == Progress.Emptying ? left : 1 - left;
    }

    public void SetTimeTextColor(bool isBoosted)
    {
        _normalTextColor ??= TimeLeftText.Color;
        TimeLeftText.Color = isBoosted ? BoostedTextColor : _normalTextColor.Value;
        TimerIconImage?.Color = TimeLeftText.Color;
    }
}
