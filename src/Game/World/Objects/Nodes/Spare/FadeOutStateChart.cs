namespace Pallmere.Game.World;

/// <summary>Fades the view out. The child runs after the fade.</summary>
[Spare]
public sealed class FadeOutStateChart : BaseFadeStateChart
{
    public required BaseStateChart FadedOutStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail) =>
        init.Transition().Target(AddFadeOut(editor, FadedOutStateChart, success, fail));
}
