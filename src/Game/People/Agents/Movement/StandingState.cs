/*
 * Shows the default activity and never holds the machine back, so any possible transition is taken
 * in the next update.
 */
using static Pallmere.Game.People.MovementLayerData;

namespace Pallmere.Game.People;

internal sealed class StandingState : State<MovementLayerData>
{
    public override void Start() => Data.Animator.SetInteger(ActivityHash, Data.DefaultAnimatorActivityIndex);

    public override bool Update() => false;

    public override void Finished() => Data.LastPosition = Data.Transform.Position;
}
