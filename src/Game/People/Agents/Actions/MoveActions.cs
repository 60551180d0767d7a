namespace Pallmere.Game.People;

public sealed class MoveToPositionAction : AbstractActionLayerAction
{
    public const float ArrivalDistance = 0.1f;

    private NavMeshPath _path = new();

    public Vector3 TargetPosition { get; set; }

    public float TargetSpeed { get; set; }

    /// <summary>A path that is already known, so that it needn't be searched again.</summary>
    public NavMeshPath? ComputedPath { get; set; }

    public bool ShowMarker { get; set; }

    protected override void OnStart()
    {
        if (ComputedPath != null)
        {
            _path = ComputedPath;
            ComputedPath = null;
        }
        else if (!FindPath())
        {
            ActionStatus = ActionResult.Failed;
            return;
        }

        Movement.Interaction = Key.None;
        Movement.TargetSpeed = TargetSpeed;
        Movement.ShowMarker = ShowMarker;
        FollowPath();
    }

    protected override void OnUpdate()
    {
        if (Movement.TargetPath == _path)
            return;
        if (IsAt(TargetPosition))
        {
            ActionStatus = ActionResult.Succeeded;
        }
        else if (!FindPath())
        {
            ActionStatus = ActionResult.Failed;
        }
        else if (!Data.NavMeshAgent.IsOnNavMesh)
        {
            CoreLogger.Warning($"Cannot move agent {Data.Transform.SceneObject.Name} because it is not on a navmesh");
            ActionStatus = ActionResult.Failed;
        }
        else
        {
            FollowPath();
        }
    }

    /// <summary>
    /// Finds the path. A partial path that ends where the character already stands doesn't count, because the character would try it again
    /// for ever.
    /// </summary>
    private bool FindPath() => NavMesh.CalculatePath(Data.Transform.Position, TargetPosition, _path)
        && (_path.Status == NavMeshPathStatus.Complete || !IsAt(_path.Corners[^1]));

    private bool IsAt(Vector3 place) => AiUtils.IsAtPosition(Data.Transform.Position, place, ArrivalDistance);

    private void FollowPath()
    {
        Movement.TargetPosition = TargetPosition;
        Movement.IsNewPath = true;
        Movement.TargetPath = _path;
        Data.CharacterLocationService?.SetPosition(TargetPosition);
    }
}

/// <summary>Fades the character out, moves it and fades it in again.</summary>
public sealed class WarpToPositionAction : AbstractActionLayerAction
{
    private float _delay;

    /// <summary>The duration of each of the two fades in seconds.</summary>
    public float Duration { get; set; }

    public Vector3 TargetPosition { get; set; }

    public Quaternion TargetRotation { get; set; }

    protected override void OnStart()
    {
        _delay = Duration;
        Movement.TargetLookDirection = TargetRotation.Rotate(VectorMaths.Forward).Normalized();
        Data.CharacterFadeView.FadeOpacityTo(0, Duration);
    }

    protected override void OnUpdate()
    {
        _delay -= Time.Delta;
        if (_delay > 0)
            return;
        AiUtils.TeleportAIToTarget(Data.NavMeshAgent, TargetPosition, TargetRotation);
        // Without this, the jump would be animated as a step.
        Movement.LastPosition = Data.Transform.Position;
        Data.CharacterLocationService?.SetPosition(TargetPosition);
        ActionStatus = ActionResult.Succeeded;
    }

    protected override void OnEnd() => Data.CharacterFadeView.FadeOpacityTo(1, Duration);
}
