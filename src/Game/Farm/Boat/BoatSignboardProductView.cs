namespace Pallmere.Game.Farm;

public sealed class BoatSignboardProductView : Component
{
    [UiRef] public ZoneTypeImage ResourceIcon = null!;
    [UiRef] public SceneObject Checkmark = null!;
}
