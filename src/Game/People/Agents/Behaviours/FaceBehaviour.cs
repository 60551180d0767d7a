namespace Pallmere.Game.People;

public abstract class FaceBehaviour : AbstractBehaviourLayerBehaviour
{
    public float AngleThreshold { get; set; }

    /// <summary>The speed in degrees per second.</summary>
    public float Speed { get; set; }

    /// <summary>Whether the character keeps turning with the target. In that case the behaviour never ends by itself.</summary>
    public bool ConstantlyFaceTarget { get; set; }

    protected override void OnUpdate()
    {
        var wanted = Actions.Data.MovementLayer.Data.TargetLookDirection;
        if (!ConstantlyFaceTarget && VectorMaths.Angle(wanted, Data.Transform.Forward) <= AngleThreshold)
            BehaviourStatus = BehaviourResult.Completed;
    }

    protected override void OnAbort() => Actions.RequestIdle(0);
}
