namespace Pallmere.Game.Farm;

public sealed class BoatWindowRewardListItemCrate : Component
{
    [UiRef] public SceneObject TickIcon = null!;

    public void SetTick(bool on) => TickIcon.ActiveSelf = on;
}
