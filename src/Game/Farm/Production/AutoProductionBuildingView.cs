/*
 * Shows an auto production building as idle, producing or in need of fuel. Each Set method reports
 * an activity together with its event, and SetupViewChart connects that event to the matching
 * animation state.
 */
namespace Pallmere.Game.Farm;

public sealed class AutoProductionBuildingView : DrivenBuildingView
{
    public const int NeedFuelActivity = 2;

    private static readonly IStateChartEvent NeedFuelEvent = StateChartFactory.CreateEvent("NeedFuelEvent");

    /// <summary>Visible while the building needs fuel.</summary>
    public SceneObject? IdleIcon { get; init; }

    public void SetIdle() => Report(IdleActivity, IdleEvent);

    public void SetInProduction() => Report(ProductionActivity, ProductionEvent);

    public void SetNeedFuel() => Report(NeedFuelActivity, NeedFuelEvent);

    protected override void SetupViewChart(IStateChartEditor editor)
    {
        // The icon is tied to entering and leaving this state, so no Set method has to hide it. A
        // view without an icon is allowed.
        var needFuel = RestingState(editor, "NeedFuelAnimation");
        needFuel.Entry(() => IdleIcon?.ActiveSelf = true);
        needFuel.Exit(() => IdleIcon?.ActiveSelf = false);
        Connect(
            editor, (RestingState(editor, "IdleAnimation"), IdleEvent), (SteppingState(editor, "ProductionAnimation"), ProductionEvent),
            (needFuel, NeedFuelEvent));
    }
}
