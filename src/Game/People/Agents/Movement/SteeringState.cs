using static Pallmere.Game.People.MovementLayerData;

namespace Pallmere.Game.People;

/// <summary>A state that turns the character and lets the animation lean into the turn.</summary>
internal abstract class SteeringState : State<MovementLayerData>
{
    private const float LeanStep = 0.1f;

    private float _lastTurnAmount;

    public override void Start() => _lastTurnAmount = 0;

    /// <summary>Returns the angle to the direction in radians. It is 0 straight ahead and positive to the right.</summary>
    protected float GetTargetTurnAmount(Vector3 direction)
    {
        var local = Data.Transform.ToLocalDirection(direction);
        return MathF.Atan2(local.X, local.Z);
    }

    protected void TurnTowards(Quaternion target, float degreesPerSecond) =>
        Data.Transform.Rotation = Rotation.TurnTowards(Data.Transform.Rotation, target, degreesPerSecond * Time.Delta);

    protected void Lean(float turnAmount)
    {
        _lastTurnAmount = Math.Clamp(turnAmount, _lastTurnAmount - LeanStep, _lastTurnAmount + LeanStep);
        Data.Animator.SetFloat(TurnHash, _lastTurnAmount);
    }

    protected void StopTurnAnimation()
    {
        Data.Animator.SetFloat(ForwardHash, 0);
        Data.Animator.SetFloat(TurnHash, 0);
    }
}
