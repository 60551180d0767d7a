namespace Pallmere.Game.World;

/// <summary>The fog of a stage whose ground isn't generated. It appears together with the scenery.</summary>
public sealed class FogView : BaseFogView
{
    protected override void Show() => RecreateParticles();
}
