namespace Pallmere.Game.Ui;

/// <summary>Tells how the text of a bar counts while the bar moves. The default doesn't change the text.</summary>
public readonly record struct TextUpdateOptions(int StartValue, int EndValue, int MaxValue, bool AutomaticUpdate)
{
    internal void CountDuring(Tween tween, Action<string> show)
    {
        var start = StartValue;
        var end = EndValue;
        var max = MaxValue;
        if (AutomaticUpdate)
            tween.OnUpdate(() => show($"{start + (int)(tween.Progress * (end - start))} / {max}"));
    }
}
