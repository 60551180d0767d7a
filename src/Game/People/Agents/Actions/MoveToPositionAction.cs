/*
 * Walks the character to a position along a navmesh path. The start takes a path that was handed
 * in, or searches for one, and passes it to the movement layer through the shared movement data.
 * Updates then wait until that data no longer holds the path, and after that the action succeeds,
 * fails or sets off again from where the character stands.
 */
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
            // Clearing it makes a later start of the same object search for its own path.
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
        // The references are compared: while the movement data still holds this path object, the
        // walk goes on.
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
        // Searches refill the same path object, so the flag has to tell that its content is new.
        Movement.IsNewPath = true;
        Movement.TargetPath = _path;
        // This stores the destination when the walk begins, not the place reached so far.
        Data.CharacterLocationService?.SetPosition(TargetPosition);
    }
}
