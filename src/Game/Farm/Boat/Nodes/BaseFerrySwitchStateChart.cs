namespace Pallmere.Game.Farm;

/// <summary>Switches a part of the ferry while its child runs. If the child fails, it is started again.</summary>
public abstract class BaseFerrySwitchStateChart : BaseStateChart
{
    public required BaseStateChart NestedStateChart { get; init; }

    protected abstract void Switch(FerryView ferry, bool isChildRunning);

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var switching = editor.State("turnOffSwimmingState");
        var nested = editor.State("NestedState");
        init.Transition().Target(switching);
        switching.Entry(() => Switch(true));
        switching.Transition().Target(nested);
        nested.NestWithResult(NestedStateChart, success, switching);
        nested.Exit(() => Switch(false));
    }

    private void Switch(bool isChildRunning)
    {
        if (this.IsAlive() && SceneObject.GetInChildren<BoatSignboardView>()?.FerryView is { } ferry && ferry.IsAlive())
            Switch(ferry, isChildRunning);
    }
}
