namespace Pallmere.Game.People;

/// <summary>Published when a cinematic or the feast needs a character that is parked.</summary>
public readonly record struct ParkedNpcUsedInTimelineEvent(EntityId EntityId) : IMessage;

/// <summary>Keeps a parked character from moving until it is needed.</summary>
public sealed class IsParkedStateChart : BaseChoiceStateChart
{
    private bool _parkedEnteringNavMeshAgentState;

    public required BaseStateChart IsVisibleStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var parked = editor.State("IsParkedState");
        var visible = editor.State("IsVisibleState").NestWithResult(IsVisibleStateChart, success, fail);
        Choose(init, "IsParkedChoice", IsParked, parked, visible);
        parked.Entry(DisableAgent);
        parked.Exit(() => Get<NavMeshAgent>()?.Enabled = _parkedEnteringNavMeshAgentState);
        parked.Event<ZoneParkedNpcVisibleEvent>(message => message.EntityId == EntityId).Effect(GoToNewPlace).Target(visible);
        parked.Event<ParkedNpcUsedInTimelineEvent>(message => message.EntityId == EntityId).Target(visible);
    }

    private bool IsParked() =>
        InfoService.Stage.EntityQuery.Exists(EntityId, Has.LocationState) && InfoService.Stage.Location.IsParked(EntityId);

    private void DisableAgent()
    {
        if (Get<NavMeshAgent>() is { } agent)
        {
            _parkedEnteringNavMeshAgentState = agent.Enabled;
            agent.Enabled = false;
        }
    }

    // Moves the character to its new position. It was created at the place for parked characters, far outside the map.
    private void GoToNewPlace()
    {
        Transform.Position = InfoService.Stage.Location.GetWorldPositionFromEntity(EntityId).ToVector3();
        Get<NavMeshAgent>()?.Warp(Transform.Position);
    }
}
