/*
 * These timeline clips direct characters: they move, turn, animate, idle or look at something.
 * Each asset holds the data of a clip, and its behaviour reads them through Clip in OnEnter, finds
 * the character through Locator and gives the order. Most orders go to the character's control
 * layer, which carries them out independently of the clip. The move behaviour is the exception
 * that keeps state, because it has to watch a walk through tick callbacks before it can turn the
 * character.
 */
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

    /// <summary>
    /// The character is looked up again on each access, so code that needs it repeatedly should
    /// keep it in a local variable.
    /// </summary>
    public AiAgentStateChart Character => Locator.CharacterOf(NPCReference);

    /// <summary>
    /// An override that doesn't call this one has to add NPCReference itself, as those below do.
    /// </summary>
    public virtual void GetEntitiesToPreload(HashSet<EntityId> entitiesToPreload) => entitiesToPreload.Add(NPCReference);

    /// <summary>Turns the character towards the target, or into its defined direction if there is no target.</summary>
    public void Face(Transform? target)
    {
        // With neither a target nor a direction, nothing happens. A zero vector therefore means
        // that no direction is defined, and the character keeps its rotation.
        if (target != null)
            Character.ControlLayer.FaceTarget(target, MaxAngleThreshold, RotationSpeed, KeepFacingTarget, Vector3.Zero, null);
        else if (FaceTargetDirection != Vector3.Zero)
            Character.ControlLayer.FaceDirection(FaceTargetDirection, MaxAngleThreshold, RotationSpeed, KeepFacingTarget, null);
    }
}

/// <summary>Sends a character to an entity or a marker. The timeline doesn't wait until it arrives.</summary>
public sealed class TimelineAIMoveToPositionAsset : TimelineAIBehaviourAsset<TimelineAIMoveToPositionBehaviour>
{
    public EntityReference Target { get; init; }

    /// <summary>The offset for a position beside the target.</summary>
    public Vector3 TargetOffset { get; init; }
    /// <summary>
    /// This takes precedence over all other settings of the move: the behaviour returns before it
    /// looks up a destination or something to face.
    /// </summary>
    public bool ReturnToParkPosition { get; init; }
    public bool TeleportToTarget { get; init; }
    public bool SetRotationWithTeleport { get; init; }
    /// <summary>
    /// The two teleport distances are handed to MoveToPosition for a walk. They have no effect if
    /// TeleportToTarget is set.
    /// </summary>
    public float TeleportMinDistance { get; init; } = 15;
    public float TeleportTargetDistance { get; init; } = 5;
    public float SpeedModifier { get; init; } = 1;
    public bool FaceTargetAfterReachedPosition { get; init; }
    public EntityReference FaceTargetReference { get; init; }
    public bool FacePlayerAfterReachedPosition { get; init; }
    public bool FaceMarkerAfterReachedPosition { get; init; }
    public EntityReference FaceMarkerEntityReference { get; init; }
    /// <summary>
    /// Unlike the three flags above, this one selects no transform. The target stays null, and Face
    /// falls back to FaceTargetDirection.
    /// </summary>
    public bool FaceDirectionAfterReachedPosition { get; init; }

    /// <summary>
    /// Decides whether a walk is watched until its end and whether a teleport may be followed by a
    /// turn. A new flag for facing has to be added here too, or it is ignored after a walk.
    /// </summary>
    public bool FaceAnyTargetAfterReachedPosition => FaceTargetAfterReachedPosition || FacePlayerAfterReachedPosition
        || FaceMarkerAfterReachedPosition || FaceDirectionAfterReachedPosition;

    /// <summary>
    /// The list repeats NPCReference because the base method isn't called. The set removes
    /// duplicates, for example if the character is sent to the entity that it then faces.
    /// </summary>
    public override void GetEntitiesToPreload(HashSet<EntityId> entitiesToPreload) =>
        entitiesToPreload.UnionWith([NPCReference, Target, FaceTargetReference, FaceMarkerEntityReference]);
}

/// <summary>
/// Carries out the move. The fields belong to the latest entry and are read by the tick callback
/// after OnEnter has returned.
/// </summary>
public sealed class TimelineAIMoveToPositionBehaviour : TutorialPlayableBehaviour<TimelineAIMoveToPositionAsset>
{
    /// <summary>
    /// The distance beyond which a character isn't made to walk the whole way, as from a remote
    /// park position.
    /// </summary>
    private const float ParkPositionMinDistance = 1000;
    /// <summary>
    /// Subscribe and Unsubscribe share this constant, because they have to name the same beat.
    /// </summary>
    private const TriggerType Beat = TriggerType.OncePer200MsGameTime;

    /// <summary>
    /// Null if the character shall face a direction or nothing. FaceAnyTargetAfterReachedPosition
    /// tells these two cases apart.
    /// </summary>
    private Transform? _faceTargetReference;
    private MoveToPositionBehaviour? _behaviour;

    /// <summary>
    /// Ends the polling of a walk without stopping the walk itself. It is public, so the timeline,
    /// which receives this behaviour in Walk, can call it as well.
    /// </summary>
    public void CleanupListeners() => Locator.TickProvider.Unsubscribe(TurnAfterReachedTarget, Beat);

    protected override void OnEnter()
    {
        var character = Clip.Character;
        if (Clip.ReturnToParkPosition)
        {
            character.TriggerTimeLineReturnToParkPosition();
            return;
        }

        // This comes before the movement, so that the state chart is told about the command before
        // the control layer or a teleport acts on the character.
        character.TriggerTimelineMovementCommandOnParkPosition();
        // The order of the cases is the precedence. If both the target and the player are flagged,
        // the character faces the target, and FaceTargetDirection counts only if none of the three
        // is flagged.
        _faceTargetReference = Clip.FaceTargetAfterReachedPosition ? Locator.ObjectOf(Clip.FaceTargetReference).Transform
            : Clip.FacePlayerAfterReachedPosition ? Locator.ObjectOf(EntityIdConstants.PlayerCharacter).Transform
            : Clip.FaceMarkerAfterReachedPosition ? Locator.MarkerOf(Clip.FaceMarkerEntityReference)
            : null;
        var destination = Locator.PositionOf(Clip.Target, offset: Clip.TargetOffset);
        if (Clip.TeleportToTarget)
            Teleport(character, destination);
        else
            Walk(character, destination);
    }

    private void Walk(AiAgentStateChart character, Vector3 destination)
    {
        var agent = character.NavMeshAgent;
        // At a distance of 1200 the character is first put at the destination with its rotation
        // unchanged, while at exactly 1000 it walks. In both cases MoveToPosition follows, so
        // there is a behaviour whose status can be polled.
        if (Vector3.Distance(agent.Transform.Position, destination) > ParkPositionMinDistance)
            AiUtils.TeleportAIToTarget(agent, destination, agent.Transform.Rotation);
        _behaviour = character.ControlLayer.MoveToPosition(
            destination, showMovementMarker: false, Clip.SpeedModifier, Clip.TeleportMinDistance, Clip.TeleportTargetDistance);
        if (!Clip.FaceAnyTargetAfterReachedPosition)
            return;
        // If the clip is entered again during an earlier walk, the old subscription must go first,
        // or the callback could be registered twice. On the first entry there is nothing to
        // remove.
        CleanupListeners();
        // The callback reads _behaviour without a null check, so the subscription has to come
        // after the assignment above.
        Locator.TickProvider.Subscribe(TurnAfterReachedTarget, SubscriptionOrigin.Zone, Beat);
        Timeline.AddTimelineAIMoveToPositionBehaviour(this);
    }

    private void Teleport(AiAgentStateChart character, Vector3 destination)
    {
        // Otherwise the character would continue its walk from the new position.
        character.ControlLayer.AbortBehaviour();
        var agent = character.NavMeshAgent;
        // Subtraction binds more tightly than the null check, so a missing target makes the whole
        // difference null and selects FaceTargetDirection. With a target at (4, 0, 1) and a
        // destination at (1, 0, 1), the direction is (3, 0, 0), seen from the new position and not
        // from the old one.
        var direction = _faceTargetReference?.Position - destination ?? Clip.FaceTargetDirection;
        // A zero direction has no rotation to look along. It occurs if the target stands exactly
        // at the destination or no direction is defined, and the character then keeps its
        // rotation.
        var rotation = Clip.SetRotationWithTeleport && direction != Vector3.Zero ? Rotation.Look(direction) : agent.Transform.Rotation;
        AiUtils.TeleportAIToTarget(agent, destination, rotation);
        // With a target, Face is called even after the rotation was set, since it also passes on
        // KeepFacingTarget. With only a direction, it is called just when the teleport didn't set
        // the rotation.
        if (Clip.FaceAnyTargetAfterReachedPosition && (_faceTargetReference != null || !Clip.SetRotationWithTeleport))
            Clip.Face(_faceTargetReference);
    }

    private void TurnAfterReachedTarget(float delta)
    {
        // The walk counts as over with any status but InProgress, so the character also turns if
        // the movement ended in another way than by arriving. The check runs on the 200 ms beat,
        // so the turn can come slightly after the end.
        if (_behaviour!.BehaviourStatus == BehaviourResult.InProgress)
            return;
        Clip.Face(_faceTargetReference);
        // Without this, Face would be called again on every beat.
        CleanupListeners();
    }
}

public class TimelineAiFacesTargetAsset : TimelineAIBehaviourAsset<TimelineAiFacesTargetBehaviour>
{
    /// <summary>
    /// The base default is false. A derived constructor and an object initializer both run later
    /// and can change it.
    /// </summary>
    public TimelineAiFacesTargetAsset() => KeepFacingTarget = true;

    /// <summary>
    /// Read as an entity or as a marker, depending on FaceMarker. If FaceDirection is set, it is
    /// still preloaded but not used for the turn.
    /// </summary>
    public EntityReference TargetReference { get; init; }
    public bool FaceMarker { get; init; }
    public bool FaceDirection { get; init; }

    public override void GetEntitiesToPreload(HashSet<EntityId> entitiesToPreload) =>
        entitiesToPreload.UnionWith([NPCReference, TargetReference]);
}

/// <summary>Turns the character towards the player's character once.</summary>
[Spare]
public sealed class TimelineAiFacesPlayerAsset : TimelineAiFacesTargetAsset
{
    /// <summary>
    /// Runs after the base constructor, which has set KeepFacingTarget to true, so false is what
    /// remains.
    /// </summary>
    public TimelineAiFacesPlayerAsset()
    {
        TargetReference = EntityIdConstants.PlayerCharacter;
        KeepFacingTarget = false;
    }
}

public sealed class TimelineAiFacesTargetBehaviour : TutorialPlayableBehaviour<TimelineAiFacesTargetAsset>
{
    /// <summary>
    /// FaceDirection is tested first and wins if both flags are set. The null makes Face use
    /// FaceTargetDirection, and if that is zero, the clip has no effect.
    /// </summary>
    protected override void OnEnter() => Clip.Face(
        Clip.FaceDirection
            ? null
            : Clip.FaceMarker
            ? Locator.MarkerOf(Clip.TargetReference)
            : Locator.ObjectOf(Clip.TargetReference).Transform);
}

public sealed class TimelineAIAnimationAsset : TutorialPlayableAsset<TimelineAIAnimationBehaviour>, IPreloadEntities
{
    public required EntityReference AgentReference { get; init; }
    public Key AnimationAction { get; init; }
    public int Variant { get; init; }

    public void GetEntitiesToPreload(HashSet<EntityId> entitiesToPreload) => entitiesToPreload.Add(AgentReference);
}

public sealed class TimelineAIAnimationBehaviour : TutorialPlayableBehaviour<TimelineAIAnimationAsset>
{
    protected override void OnEnter()
    {
        var layer = Locator.CharacterOf(Clip.AgentReference).ControlLayer;
        // Idle is a state of the layer and not an interaction, so it takes neither the variant nor
        // a direction. For other actions the current forward vector is passed, which keeps the
        // character facing the same way.
        if (Clip.AnimationAction == Key.Idle)
            layer.Idle();
        else
            layer.PlayInteractionAnimation(Clip.AnimationAction, Clip.Variant, Key.None, layer.Data.Transform!.Forward, null);
    }
}

public sealed class TimelineAIIdleAsset : TutorialPlayableAsset<TimelineAIIdleBehaviour>, IPreloadEntities
{
    public required EntityReference AgentReference { get; init; }
    /// <summary>
    /// Chooses between strolling in an area and plain idling. IdleTarget alone isn't enough:
    /// without this flag it is never read.
    /// </summary>
    public bool IdleAtPosition { get; init; }
    public Vector3 IdlePosition { get; init; }

    /// <summary>The character strolls around this entity, even around itself, instead of around the position.</summary>
    public EntityReference IdleTarget { get; init; }
    public float IdleRadius { get; init; }
    public float MinIdleTime { get; init; }
    public float MaxIdleTime { get; init; }

    public void GetEntitiesToPreload(HashSet<EntityId> entitiesToPreload) => entitiesToPreload.Add(AgentReference);
}

public sealed class TimelineAIIdleBehaviour : TutorialPlayableBehaviour<TimelineAIIdleAsset>
{
    protected override void OnEnter()
    {
        var layer = Locator.CharacterOf(Clip.AgentReference).ControlLayer;
        if (Clip.IdleAtPosition)
        {
            // The centre is determined once on entry. A target that moves later doesn't take the
            // area with it, and a character that is its own target strolls around the place where
            // it stood.
            var centre = Locator.PositionOf(Clip.IdleTarget, fallback: Clip.IdlePosition);
            layer.IdleInArea(centre, Clip.IdleRadius, Clip.MinIdleTime, Clip.MaxIdleTime);
        }
        else
        {
            layer.Idle();
        }
    }
}

public sealed class TimelineAILookAtActivationAsset : TutorialPlayableAsset<TimelineAILookAtActivationBehaviour>
{
    public bool AllowPickingRandomLookAtTargets { get; init; } = true;
}

public sealed class TimelineAILookAtActivationBehaviour : TutorialPlayableBehaviour<TimelineAILookAtActivationAsset>
{
    /// <summary>
    /// The flag is on the service and not on a character, and no exit handler resets it. A clip
    /// that forbids the picking therefore needs a later one that allows it again.
    /// </summary>
    protected override void OnEnter() => Locator.CharacterLookAtService.AllowPickingTargets = Clip.AllowPickingRandomLookAtTargets;
}

public sealed class TimelineAILookAtTargetAsset : TutorialPlayableAsset<TimelineAILookAtTargetBehaviour>
{
    public required EntityId CharacterId { get; init; }

    /// <summary>The target to look at. An invalid id stops the character from looking at anything.</summary>
    public EntityId TargetId { get; init; }
    public Vector3 TargetOffset { get; init; }
    public float Duration { get; init; }
    public bool EnableRandomTargetPicking { get; init; }
}

public sealed class TimelineAILookAtTargetBehaviour : TutorialPlayableBehaviour<TimelineAILookAtTargetAsset>
{
    protected override void OnEnter()
    {
        var character = Locator.ObjectOf(Clip.CharacterId);
        // This check comes before any change, so a character without a controller keeps its
        // setting for random picking too.
        if (character.GetInChildren<LookAtTargetController>() is not { } gaze)
            return;
        // Set before the target is examined, so it also applies if the clip only clears the gaze.
        // The picker is optional.
        character.GetInChildren<PickRandomLookAtTarget>()?.Enabled = Clip.EnableRandomTargetPicking;
        if (Clip.TargetId.IsInvalid)
        {
            gaze.ClearTarget();
            return;
        }

        var target = Locator.ObjectOf(Clip.TargetId).GetInChildren<LookAtTarget>();
        // If the entity has no LookAtTarget, the transform is null and its own offset counts as
        // zero. Otherwise the offsets add up: 1.5 upwards from the target and 0.2 from the clip
        // make 1.7.
        gaze.LookAtTargetForDuration(target?.Transform, (target?.Offset ?? default) + Clip.TargetOffset, Clip.Duration);
    }
}
