namespace Pallmere.Game.World;

/// <summary>Replaces the dynamite button while the player has no dynamite.</summary>
public sealed class DynamiteShopHudView : BaseDynamiteHudView
{
    protected override void Show(int amount) => Root.ActiveSelf = amount <= 0;
}
