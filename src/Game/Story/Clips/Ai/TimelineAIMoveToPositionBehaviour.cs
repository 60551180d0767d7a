/*
 * On entry the behaviour sends the character to its park position, teleports it or lets it walk. A
 * teleport is finished at once, including the turn. After a walk is ordered, a tick subscription
 * polls the movement and turns the character when it has ended, so this object can stay in use
 * after OnEnter has returned.
 */
namespace Pallmere.Game.Story;

public sealed class TimelineAIMoveToPositionBehaviour : TutorialPlayableBehaviour<TimelineAIMoveToPositionAsset>
{
    private const float ParkPositionMinDistance = 1000;
    private const TriggerType Beat = TriggerType.OncePer200MsGameTime;

    private Transform? _faceTargetReference;
    private MoveToPositionBehaviour? _behaviour;

    /// <summary>
    /// The method and the beat must be the same as in Subscribe, or the subscription isn't found.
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

        character.TriggerTimelineMovementCommandOnParkPosition();
        // The first flag that is set wins: target, player, then marker. Null means that
        // FaceTargetDirection applies.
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
        // A character more than 1000 away is put at the destination first. The walk is still
        // ordered, because TurnAfterReachedTarget needs its status.
        if (Vector3.Distance(agent.Transform.Position, destination) > ParkPositionMinDistance)
            AiUtils.TeleportAIToTarget(agent, destination, agent.Transform.Rotation);
        _behaviour = character.ControlLayer.MoveToPosition(
            destination, showMovementMarker: false, Clip.SpeedModifier, Clip.TeleportMinDistance, Clip.TeleportTargetDistance);
        if (!Clip.FaceAnyTargetAfterReachedPosition)
            return;
        CleanupListeners();
        Locator.TickProvider.Subscribe(TurnAfterReachedTarget, SubscriptionOrigin.Zone, Beat);
        Timeline.AddTimelineAIMoveToPositionBehaviour(this);
    }

    private void Teleport(AiAgentStateChart character, Vector3 destination)
    {
        // Otherwise the character would continue its walk from the new position.
        character.ControlLayer.AbortBehaviour();
        var agent = character.NavMeshAgent;
        // The subtraction gives null without a target, and then the clip's direction is used. A
        // target at x = 5 and a destination at x = 2 give a direction of 3 along x.
        var direction = _faceTargetReference?.Position - destination ?? Clip.FaceTargetDirection;
        var rotation = Clip.SetRotationWithTeleport && direction != Vector3.Zero ? Rotation.Look(direction) : agent.Transform.Rotation;
        AiUtils.TeleportAIToTarget(agent, destination, rotation);
        // Without a target, a rotation set by the teleport already is the wanted direction, so a
        // turn is only needed if it wasn't set.
        if (Clip.FaceAnyTargetAfterReachedPosition && (_faceTargetReference != null || !Clip.SetRotationWithTeleport))
            Clip.Face(_faceTargetReference);
    }

    private void TurnAfterReachedTarget(float delta)
    {
        // Any other status ends the wait, not only a successful arrival.
        if (_behaviour!.BehaviourStatus == BehaviourResult.InProgress)
            return;
        Clip.Face(_faceTargetReference);
        CleanupListeners();
    }
}
