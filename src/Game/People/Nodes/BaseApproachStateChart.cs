using static Pallmere.Game.World.InteractPositionConfig;

namespace Pallmere.Game.People;

/// <summary>A node that moves a character to its object.</summary>
public abstract class BaseApproachStateChart : BaseChoiceStateChart, IAgentAssignable
{
    private const float TeleportationDistance = 5;
    private const float FacingThreshold = 1;
    private const float FacingSpeed = 500;

    private static readonly NavMeshPath Path = new();

    public required InteractPositionConfig InteractPositionConfig { get; init; }

    /// <summary>Whether the character warps instead of walking.</summary>
    public bool Warp { get; init; }

    protected AbstractControlLayer Agent { get; private set; } = null!;

    public void AssignAgent(AbstractControlLayer agent) => Agent = agent;

    /// <summary>
    /// Returns the position with the shortest path, or the nearest one if none can be reached. Of two equal positions the first is chosen.
    /// </summary>
    public InteractPosition ChooseInteractPosition(Vector3 from)
    {
        var candidates = InteractPositionConfig.InteractPositions;
        if (candidates.Length <= 1)
            return candidates.FirstOrDefault();
        var reachable = candidates.Select(candidate => (Candidate: candidate, Way: WayTo(candidate)))
            .Where(static one => one.Way != null)
            .ToList();
        return reachable.Count > 0
            ? reachable.MinBy(static one => one.Way).Candidate
            : candidates.MinBy(candidate => Vector3.Distance(from, PlaceOf(candidate)));

        // A partial path can be shorter than a complete one, but must not be preferred for that reason.
        float? WayTo(InteractPosition candidate) => NavMesh.CalculatePath(from, PlaceOf(candidate), Path)
            && AiUtils.IsAtPosition(Path.Corners[^1], PlaceOf(candidate), candidate.Radius + MoveToObjectBehaviour.Tolerance / 2)
            ? NavMeshUtil.GetPathLength(Path)
            : null;
    }

    protected IStateChartStateEditor AddTravelState(
        IStateChartEditor editor, string name, StateChartDoActivityDelegate travel, IStateChartVertexEditor arrived,
        IStateChartVertexEditor fail)
    {
        var state = editor.State(name);
        state.EventEffect<AiTargetUnreachableEvent>(SayUnreachable);
        FailOnAbort(state, fail);
        state.Do(travel);
        state.Transition().Target(arrived);
        return state;
    }

    protected IStateChartStateEditor AddFacingState(IStateChartEditor editor, IStateChartVertexEditor faced, IStateChartVertexEditor fail)
    {
        var state = editor.State("CharacterFacesTarget");
        FailOnAbort(state, fail);
        state.Do(FaceObject);
        state.Transition().Target(faced);
        return state;
    }

    protected void FailOnAbort(IStateChartStateEditor state, IStateChartVertexEditor fail) =>
        state.EventDelayed<AiAbortedInteractionEvent>(message => message.ReferenceId == EntityId).Target(fail);

    protected void WalkToObject(IStateChartDoActivity activity)
    {
        var chosen = ChooseInteractPosition(Agent.GetCurrentPosition());
        Agent.MoveToObject(EntityId, PlaceOf(chosen), chosen.Radius, TeleportationDistance, activity);
    }

    /// <summary>Finds the position for a warp, and turns the character to the direction that it will have there.</summary>
    protected (Vector3 Place, float Radius) PrepareWarp()
    {
        var chosen = ChooseInteractPosition(Agent.GetCurrentPosition());
        var place = NavMesh.FindClosestEdge(PlaceOf(chosen), out var edge) ? edge.Position : PlaceOf(chosen);
        if (!(Transform.Position - place).IsZero())
            Agent.Data.Transform!.Rotation = Rotation.Look(Transform.Position - place);
        return (place, chosen.Radius);
    }

    private Vector3 PlaceOf(InteractPosition candidate) => Transform.Position + Transform.ToWorldDirection(candidate.Position);

    private void FaceObject(IStateChartDoActivity activity)
    {
        if (Array.Exists(InteractPositionConfig.InteractPositions, static candidate => candidate.UseRotation)
            && ChooseInteractPosition(Agent.GetCurrentPosition()) is { UseRotation: true } chosen)
        {
            Agent.FaceTarget(Transform, FacingThreshold, FacingSpeed, false, chosen.Rotation, activity);
        }
        else
        {
            activity.Complete();
        }
    }

    private void SayUnreachable(AiTargetUnreachableEvent message)
    {
        if (message.ReferenceId == EntityId)
        {
            MessageHub.Publish(
                new ShowNotificationTextEvent(Loca.GetText("people.cantReach"), SpawnPositions.Center, DiscardDuplicates: true));
        }
    }
}

/// <summary>Moves a character to the object and turns it towards the object. It does nothing else.</summary>
[Spare]
public sealed class CharacterWalkStateChart : BaseApproachStateChart
{
    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var warps = editor.Choice("WarpChoice");
        var face = AddFacingState(editor, success, fail);
        init.Transition().Target(warps);
        warps.Transition().Condition(() => Warp).Effect(() => Agent.TeleportToPosition(PrepareWarp().Place)).Target(face);
        warps.Transition().ElseCondition().Target(AddTravelState(editor, "CharacterWalksToObjectState", WalkToObject, face, fail));
    }
}
