namespace Pallmere.Game.World;

/// <summary>Sends the simulation an action about the object, if that is still there. It succeeds whatever comes of it.</summary>
/// <param name="deed">What can't be done to an object that is gone, for the report.</param>
public abstract class BaseZoneActionStateChart(string stateName, string deed) : BaseStateChart
{
    private const Include AllButHidden = StageLoadingService.ObjectFilter | Include.Orders | Include.PlayerCharacter;

    [Install] public ICrashtrackingLogService CrashtrackingLogService = null!;

    /// <summary>Without it the action runs inside the chart's step, and the object's own nodes must hear its events with a delay.</summary>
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

public sealed class CollectActionStateChart() : BaseZoneActionStateChart("CollectActionState", "collected")
{
    protected override void PublishZoneAction() => Publish(new ZoneCollectAction { Id = EntityId, ZoneType = WorldObject.ZoneType });
}
