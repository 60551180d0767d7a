namespace Pallmere.Game.Ui;

/// <summary>Lets a bar's text count while the bar moves. The default leaves the text alone.</summary>
public readonly record struct TextUpdateOptions(int StartValue, int EndValue, int MaxValue, bool AutomaticUpdate)
{
    internal void CountDuring(Tween tween, Action<string> show)
    {
        var (start, end, max) = (StartValue, EndValue, MaxValue);
        if (AutomaticUpdate)
            tween.OnUpdate(() => show($"{start + (int)(tween.Progress * (end - start))} / {max}"));
    }
}
