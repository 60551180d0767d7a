using static Pallmere.Game.People.MovementLayerData;

namespace Pallmere.Game.People;

/// <summary>Turns the character on the spot.</summary>
internal sealed class TurningState : SteeringState
{
    private bool _reachedTarget;

    public override void Start()
    {
        base.Start();
        Data.Animator.SetFloat(ForwardHash, 0);
        Data.AngleThreshold = Math.Max(Data.AngleThreshold, MinimumFloatPrecisionDegree);
        _reachedTarget = Data.ConstantlyFacesTarget;
    }

    public override bool Update()
    {
        if (Data.HasTargetLookDirection && Data.TargetLookDirection.IsZero())
        {
            _reachedTarget = true;
            return Data.ConstantlyFacesTarget;
        }

        var target = Rotation.Look(Data.TargetLookDirection);
        var isThere = Rotation.Angle(target, Data.Transform.Rotation) <= Data.AngleThreshold;
        if (Data.HasTargetLookDirection && !isThere)
            _reachedTarget = false;
        if (_reachedTarget)
        {
            StopTurnAnimation();
            return Data.ConstantlyFacesTarget;
        }

        TurnTowards(target, Data.TurnSpeed);
        Lean(GetTargetTurnAmount((Data.TargetLookDirection with { Y = 0 }).Normalized()));
        _reachedTarget = isThere;
        return true;
    }

    public override void Finished()
    {
        Data.HasTargetLookDirection = false;
        Data.TargetLookDirection = default;
        StopTurnAnimation();
    }
}
