namespace Pallmere.Game.Farm;

public sealed class SwitchOffSwimmingEffectStateChart : BaseFerrySwitchStateChart
{
    protected override void Switch(FerryView ferry, bool isChildRunning) => ferry.Animator.IsSwimming = !isChildRunning;
}
