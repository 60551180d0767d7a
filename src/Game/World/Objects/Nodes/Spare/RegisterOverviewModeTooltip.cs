namespace Pallmere.Game.World;

/// <summary>When its child ends, removes a bubble that another part of the game has put over the object.</summary>
[Spare]
public sealed class RegisterOverviewModeTooltip : BaseShowOverlayStateChart
{
    public required BaseStateChart ChildState { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var active = editor.State("OverlayActive").NestWithResult(ChildState, success, fail);
        init.Transition().Target(active);
        active.Exit(() => HideOverlay(OverlayType));
    }
}
