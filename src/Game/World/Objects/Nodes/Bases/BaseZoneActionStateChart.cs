namespace Pallmere.Game.World;

/// <summary>
/// Sends the simulation an action about the object, if the object still exists. The node succeeds whatever the result of the action is.
/// </summary>
/// <param name="deed">Describes the action in the report that the object no longer exists.</param>
public abstract class BaseZoneActionStateChart(string stateName, string deed) : BaseStateChart
{
    private const Include AllButHidden = StageLoadingService.ObjectFilter | Include.Orders | Include.PlayerCharacter;

    [Install] public ICrashtrackingLogService CrashtrackingLogService = null!;

    /// <summary>
    /// Whether the action waits for the end of the chart's step. Otherwise the object's own nodes must handle the action's events with a
    /// delay.
    /// </summary>
    public bool DelayZoneAction { get; init; }

    protected abstract void PublishZoneAction();

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var act = editor.State(stateName);
        init.Transition().Target(act);
        act.Entry(PublishIfThere);
        if (DelayZoneAction)
            act.TransitionDelayed(success);
        else
            act.Transition().Target(success);
    }

    protected void Publish<T>(T action)
        where T : IMessage
    {
        if (DelayZoneAction)
            MessageHub.PublishDeferred(action);
        else
            MessageHub.Publish(action);
    }

    private void PublishIfThere()
    {
        if (InfoService.Stage.EntityQuery.Exists(EntityId, AllButHidden))
        {
            PublishZoneAction();
        }
        else
        {
            CrashtrackingLogService.LogNonFatalException(
                $"WorldObject: {SceneObject.Name} {EntityId}, was already destroyed and cannot be {deed}");
        }
    }
}
