namespace Pallmere.Game.People;

/// <summary>Lets the character walk around near its position, until a quest sends it to another one.</summary>
public sealed class CharacterWanderStateChart : CharacterIdleStateChart
{
    /// <summary>A character with a longer way appears at this distance from its new place, and walks the rest.</summary>
    private const float LongestWalk = 6;

    private const float ArrivalDistance = 0.5f;
    private const float FacingThreshold = 10;
    private const float TurnSpeed = 240;

    public required float Radius { get; init; }

    /// <summary>The shortest and the longest time between two walks, in seconds.</summary>
    public required (float Least, float Most) Rest { get; init; }

    protected override void TriggerIdle() => CharacterComponent.ControlLayer.IdleInArea(Transform.Position, Radius, Rest.Least, Rest.Most);

    protected override void AddErrands(IStateChartEditor editor, IStateChartStateEditor idle)
    {
        var (onTheWay, arrived) = (editor.State("GoToNewPlace"), editor.State("TurnToViewer"));
        foreach (var state in (IStateChartStateEditor[])[idle, onTheWay, arrived])
            state.Event<ZoneNpcMovedEvent>(message => message.EntityId == EntityId).Target(onTheWay);
        // The new place can still be covered by fog that is just lifting.
        onTheWay.Event<NavMeshReadyEvent>().Target(onTheWay);
        onTheWay.Do(GoToNewPlace);
        onTheWay.Transition().Target(arrived);
        arrived.Do(TurnToViewer);
        arrived.Transition().Target(idle);
    }

    private void GoToNewPlace(IStateChartDoActivity activity) => CharacterComponent.ControlLayer.MoveToObject(
        EntityId.Invalid, InfoService.Stage.Location.GetWorldPositionFromEntity(EntityId).ToVector3(), ArrivalDistance, LongestWalk, activity);

    private void TurnToViewer(IStateChartDoActivity activity) => CharacterComponent.ControlLayer.FaceDirection(
        -Camera.Main!.Transform.Forward with { Y = 0 }, FacingThreshold, TurnSpeed, constantlyFaceTarget: false, activity);
}
