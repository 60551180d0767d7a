/*
 * Moves the character along Data.TargetPath. Start hands the path to the NavMeshAgent, and Update
 * adjusts speed, rotation and acceleration each frame until the agent has no path left. A new path
 * requested meanwhile is taken over without leaving the state. Finished clears the path, since
 * standing would otherwise start running again.
 */
using static Pallmere.Game.People.MovementLayerData;

namespace Pallmere.Game.People;

internal sealed class RunningState : SteeringState
{
    /// <summary>The speed in units per second at which the animator's "Forward" is 1.</summary>
    public const float AnimationRunningSpeed = 7.5f;
    private const float ResponsiveDirectionChangeFactor = 900;
    private const float LeastAcceleration = 30;

    private static readonly Vector3 Nudge = new(0.01f, 0, 0.01f);

    private bool _pathSuccess;

    private NavMeshAgent Agent => Data.NavMeshAgent;

    public override void Start()
    {
        base.Start();
        Data.Animator.SetInteger(ActivityHash, Data.DefaultAnimatorActivityIndex);
        TakePath();
        if (!_pathSuccess)
        {
            // If the agent refuses the path, the character is shifted slightly and the path is
            // tried once more. After a second failure, the first Update returns false.
            Data.Transform.Position += Nudge;
            TakePath();
        }

        ShowPace();
        Data.PickRandomLookAtTarget?.Enabled = false;
    }

    public override bool Update()
    {
        if (Data.TargetPath == null || !_pathSuccess)
            return false;
        if (Data.IsNewPath)
            TakePath();

        var direction = GetTargetTurnDirection();
        var turnAmount = GetTargetTurnAmount(direction);
        UpdateAcceleration();
        // Sharp turns slow the character down, and slower movement allows faster rotation. With a
        // TargetSpeed of 9 and a turnAmount of π/4, the speed is 4.5 and the angular speed is 900
        // * (1 - 4.5 / 7.5) = 360.
        Agent.Speed = Math.Max(Data.MinimumSpeed, Data.TargetSpeed * (1 - Math.Abs(turnAmount) / (MathF.PI / 2)));
        Agent.AngularSpeed = ResponsiveDirectionChangeFactor * (1 - Agent.Speed / AnimationRunningSpeed);
        if (!direction.IsZero())
            TurnTowards(Rotation.Look(direction), Agent.AngularSpeed);
        Lean(turnAmount);
        ShowPace();
        return Agent.HasPath;
    }

    public override void Finished()
    {
        StopTurnAnimation();
        if (Agent.IsOnNavMesh)
            Agent.ResetPath();
        Data.TargetPath = null;
        Data.PickRandomLookAtTarget?.Enabled = true;
    }

    private void TakePath()
    {
        _pathSuccess = Agent.SetPath(Data.TargetPath!);
        Data.IsNewPath = false;
    }

    /// <summary>
    /// Height is ignored, so slopes don't tilt the character. Without a path, the current forward
    /// direction means that there is nothing to turn to.
    /// </summary>
    private Vector3 GetTargetTurnDirection() =>
        Agent.HasPath ? ((Agent.SteeringTarget - Data.Transform.Position) with { Y = 0 }).Normalized() : Data.Transform.Forward;

    /// <summary>Updates the acceleration. If the target jumps behind the character, the character brakes hard.</summary>
    private void UpdateAcceleration()
    {
        var input = Data.TargetPosition - Data.Transform.Position;
        var sameWay = Vector3.Dot(input.Normalized(), Data.LastInputVector.Normalized());
        Data.LastInputVector = input;
        // A reversed direction gives a dot product of -1 and so an acceleration of 450. At 0 or
        // above, the product isn't positive and the minimum of 30 applies.
        Agent.Acceleration = Math.Max(LeastAcceleration, sameWay * ResponsiveDirectionChangeFactor * -0.5f);
    }

    /// <summary>
    /// Sets the speed of the animation from the distance that was really covered and the length of the legs, so that the feet don't slide.
    /// </summary>
    private void ShowPace()
    {
        var position = Data.Transform.Position;
        var stride = AnimationRunningSpeed * Data.AgentView.Transform.Scale.Z;
        // At scale 1, 0.15 units in 0.02 seconds are 7.5 units per second and give 1; at scale 2
        // they give 0.5. A frame without elapsed time is skipped to avoid dividing by zero.
        if (Time.Delta > 0)
            Data.Animator.SetFloat(ForwardHash, Vector3.Distance(Data.LastPosition, position) / Time.Delta / stride);
        Data.LastPosition = position;
    }
}
