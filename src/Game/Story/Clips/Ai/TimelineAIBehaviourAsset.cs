namespace Pallmere.Game.Story;

/// <summary>Moves or turns a character. The character continues after the clip, until it gets another instruction.</summary>
public abstract class TimelineAIBehaviourAsset<TBehaviour> : TutorialPlayableAsset<TBehaviour>, IPreloadEntities
    where TBehaviour : TutorialPlayableBehaviour, new()
{
    public required EntityReference NPCReference { get; init; }
    public Vector3 FaceTargetDirection { get; init; }
    public bool KeepFacingTarget { get; init; }
    public int MaxAngleThreshold { get; init; } = 45;
    public float RotationSpeed { get; init; } = 60;

    public AiAgentStateChart Character => Locator.CharacterOf(NPCReference);

    public virtual void GetEntitiesToPreload(HashSet<EntityId> entitiesToPreload) => entitiesToPreload.Add(NPCReference);

    /// <summary>Turns the character towards the target, or into its defined direction if there is no target.</summary>
    public void Face(Transform? target)
    {
        if (target != null)
            Character.ControlLayer.FaceTarget(target, MaxAngleThreshold, RotationSpeed, KeepFacingTarget, Vector3.Zero, null);
        else if (FaceTargetDirection != Vector3.Zero)
            Character.ControlLayer.FaceDirection(FaceTargetDirection, MaxAngleThreshold, RotationSpeed, KeepFacingTarget, null);
    }
}
