namespace Pallmere.Game.World;

/// <summary>Asks the simulation to collect the object. It succeeds whatever comes of that.</summary>
public sealed class CollectActionStateChart : BaseStateChart
{
    private const Include AllButHidden = StageLoadingService.ObjectFilter | Include.Orders | Include.PlayerCharacter;

    [Install] public ICrashtrackingLogService CrashtrackingLogService = null!;

    /// <summary>Without it the action runs inside the chart's step, and the object's own nodes must hear its events with a delay.</summary>
    public bool DelayZoneAction { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var collect = editor.State("CollectActionState");
        init.Transition().Target(collect);
        collect.Entry(PublishZoneAction);
        if (DelayZoneAction)
            collect.TransitionDelayed(success);
        else
            collect.Transition().Target(success);
    }

    private void PublishZoneAction()
    {
        if (!InfoService.Stage.EntityQuery.Exists(EntityId, AllButHidden))
        {
            CrashtrackingLogService.LogNonFatalException(
                $"WorldObject: {SceneObject.Name} {EntityId}, was already destroyed and cannot be collected");
            return;
        }

        var action = new ZoneCollectAction { Id = EntityId, ZoneType = WorldObject.ZoneType };
        if (DelayZoneAction)
            MessageHub.PublishDeferred(action);
        else
            MessageHub.Publish(action);
    }
}
